/*
 * Lays out a detail sheet: a picture on the stage, a name and a wrapped text below it, and an
 * inset box for one skill with a button for its details.
 */
import { Box, Button, Img, Label, Rich } from '#prefab/blocks';
import { DeveloperTools } from './_DeveloperTools.tsx';
import { Stage } from './_Figure.tsx';
import { Sheet } from './_Sheet.tsx';

/**
 * The skill text is anchored at its top edge, so a longer one grows downwards, away from the
 * skill's name. The developer row is 76 high, so a top of -110 keeps it 34 clear of the sheet.
 */
export default (
  <Sheet name="PrefabTip_BeastDetail" size={[640, 900]}>
    <Stage y={225}>
      <Img name="icon" size={[290, 290]} y={10} />
    </Stage>
    <Label name="lb_name" size={38} tone="brown" y={-18} width={580} />
    <Label name="lb_inst" size={26} tone="brown" y={-84} width={560} lineHeight={38} wrap />
    <Box name="nd_skill" frame="ui/inset" size={[570, 270]} bottom={40}>
      <Label name="lb_skillName" size={28} tone="purple" align="left" width={360} left={24} top={28} />
      <Button name="btn_skillDetail" text="详情" kind="purple" size={[130, 72]} right={14} top={10} font={26} />
      <Rich name="rt_desc" size={25} width={524} lineHeight={38} top={98} anchor={[0.5, 1]} />
    </Box>
    <DeveloperTools top={-110} />
  </Sheet>
);
