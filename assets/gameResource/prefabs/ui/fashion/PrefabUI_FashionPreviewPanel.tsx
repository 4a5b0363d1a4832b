import { Box, Button, Img, ItemIcon, Label, Rays } from '#prefab/blocks';
import { Sheet } from '../../tips/_Sheet.tsx';
import { Attributes, Figure, Powers, SkillText, Stars } from './_Fashion.tsx';

/** The preview of a fashion, opened from its item. */
export default (
  <Sheet name="PrefabUI_FashionPreviewPanel" size={[680, 1116]}>
    <Box frame="ui/shade" size={[620, 430]} top={30} clip>
      <Rays size={[800, 800]} opacity={40} color={0xffffff} speed={6} />
      <Figure y={-26} />
      <Img name="icon_quality" frame="fashion_qualityBg3_3" sliced left={0} right={0} top={0} bottom={0} />
      <node name="nd_item" size={[104, 104]} left={24} top={24}>
        <ItemIcon size={[104, 104]} framed />
      </node>
      <Label name="lb_quality" size={30} tone="gold" align="right" right={28} top={28} />
      <Img name="icon_flag" frame="attr_icon_Fire" size={[60, 60]} right={28} top={76} />
      <Button name="btn_jnyl" text="技能预览" size={[170, 76]} font={28} right={20} bottom={18} />
    </Box>
    <Label name="lb_fashionName" size={38} tone="brown" top={468} width={500} />
    <Stars top={516} side={44} />
    <Label text="时装属性" size={26} tone="soft" top={572} />
    <Attributes top={612} />
    <Powers top={738} />
    <SkillText top={874} />
    <Button name="btn_go" kind="gold" text="去升星" label="lb_go" size={[270, 90]} bottom={30} />
  </Sheet>
);
