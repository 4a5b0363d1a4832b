/*
 * Builds the editor page for the daily clearing mode: the battle grid with one hidden enemy
 * picture in each cell, and three buttons to add, clear and output.
 */
import { Button, Dim, Img, Label, Page, Row } from '#prefab/blocks';
import { CellGrid } from './_CellGrid.tsx';

/**
 * Three buttons and two gaps of 24 take 528 of the panel's 750.
 */
const SIZE: [number, number] = [160, 88];

/**
 * The grid is 7 × 98 = 686 wide, so a left offset of 32 centres it in 750.
 */
export default (
  <Page name="PrefabUI_QingchangTest" back="btn_close" show="HideOther">
    <Dim name="back04" color={0x2b2547} opacity={255} />
    <node name="panel" size={[750, 1260]}>
      <Label text="每日清场编辑" size={48} tone="gold" top={30} />
      <CellGrid left={32} top={120} cell={() => <Img name="point" frame="enemyIcon_100_1" size={[86, 86]} hidden />} />
      <Row gap={24} bottom={120}>
        <Button name="btn_control" label="lb_control" text="增加" size={SIZE} />
        <Button name="btn_clear" label="lb_clear" kind="red" text="清除" size={SIZE} />
        <Button name="btn_trans" label="lb_trans" kind="gold" text="输出" size={SIZE} />
      </Row>
    </node>
  </Page>
);
