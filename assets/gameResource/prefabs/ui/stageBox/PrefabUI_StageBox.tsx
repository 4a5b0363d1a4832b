/*
 * Lays out the chapter chest sheet: a clipped column for the floor chests above the big chest with
 * its progress bar. The column is empty here; the PrefabUI_StageBox component receives the row
 * prefab by name, so renaming that prefab means changing the string too. Rows are 168 high with a
 * gap of 4, so two take 340 of the 344 visible, and a third would start exactly at the clipped
 * edge.
 */
import { Badge, Bar, Box, Column, Img, ItemIcon, Label, Row } from '#prefab/blocks';
import { Sheet } from '../../tips/_Sheet.tsx';

/**
 * Item id for the icon beside the big chest's progress.
 */
const MERIT = 11;

/** The big chest, opened with the merit earned in chapters. */
const BigBox = (
  <Box name="nd_bigBox" frame="ui/sheet" size={[584, 172]} bottom={36}>
    <Row name="nd_zxlabel" gap={4} left={76} width={290} top={26} justify="start" live>
      <Label name="lb_zxNum" text="0" size={34} align="left" />
      <Label name="lb_zxNum2" text="/10" size={28} align="left" />
    </Row>
    <Bar name="pb" size={[330, 30]} left={44} top={76} progress={0} />
    <ItemIcon item={MERIT} size={[58, 58]} left={14} top={16} />
    <Label name="lb_zxxh" size={23} tone="soft" align="left" width={380} left={24} bottom={20} />
    <node name="btn_bigBox" size={[150, 150]} right={12} components={{ Button: {} }}>
      <Img name="box_zj_shadow" frame="ui/shadow" size={[130, 34]} y={-50} />
      <node name="baoxiang" size={[130, 130]} components={{ RotaComp2D: {} }}>
        <Img name="img_baoxiang" frame="itemIcon_200001" size={[130, 130]} />
        <Badge name="red_bigBox2" right={0} top={0} hidden />
      </node>
    </node>
  </Box>
);

/** The floor chests of a chapter. Each can be opened once, after its floor is reached. */
export default (
  <Sheet
    name="PrefabUI_StageBox"
    title="章节宝箱"
    size={[660, 690]}
    components={{ PrefabUI_StageBox: { itemPrefab: 'prefab:PrefabUI_StageBox_Item' } }}
  >
    <Label name="lb_stage" size={30} tone="brown" align="left" left={42} top={64} />
    <Label name="lb_level" size={25} tone="soft" align="right" right={42} top={68} />
    <Box size={[600, 344]} top={108} clip>
      <Column name="content" gap={4} size={[600, 344]} justify="start" live />
    </Box>
    {BigBox}
  </Sheet>
);
