import { Box, Button, Img, Label, Rich } from '#prefab/blocks';
import { DeveloperTools } from './_DeveloperTools.tsx';
import { Stage } from './_Figure.tsx';
import { Sheet } from './_Sheet.tsx';

export default (
  <Sheet name="PrefabTip_BeastDetail" size={[660, 1060]}>
    <Stage y={285}>
      <Img name="icon" size={[280, 280]} y={10} />
    </Stage>
    <Label name="lb_name" size={38} tone="gold" y={40} width={600} />
    <Label name="lb_inst" size={26} tone="brown" y={-50} width={580} lineHeight={38} wrap />
    <Box name="nd_skill" frame="ui/inset" size={[590, 250]} bottom={110}>
      <Label name="lb_skillName" size={28} tone="purple" align="left" width={360} left={24} top={20} />
      <Button name="btn_skillDetail" text="详情" kind="purple" size={[130, 72]} right={14} top={10} font={26} />
      <Rich name="rt_desc" size={25} width={540} lineHeight={38} top={92} anchor={[0.5, 1]} />
    </Box>
    <DeveloperTools bottom={24} />
  </Sheet>
);
