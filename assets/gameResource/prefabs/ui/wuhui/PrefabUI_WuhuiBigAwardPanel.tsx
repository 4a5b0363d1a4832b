import { Button, Dim, Grid, Img, Label, Page, Rays, Ribbon, Row, Scroll } from '#prefab/blocks';

/** The opening of a floor's premium box, which gives all rewards left on that floor. */
export default (
  <Page
    name="PrefabUI_WuhuiBigAwardPanel"
    layer="PopLayer"
    back={false}
    still
    components={{ PrefabUI_WuhuiBigAwardPanel: { rewareItem: 'prefab:RewardItem' } }}
  >
    <Dim />
    <node name="panel" left={0} right={0} top={0} bottom={0}>
      <node name="nd_getAward" size={[700, 520]} y={330}>
        <Rays name="light1" size={[760, 760]} />
        <Img name="light2" frame="ui/glow" size={[620, 620]} color={0xffc84a} />
        <Img name="light3" frame="ui/glow" size={[360, 360]} color={0xffffff} opacity={150} />
        <node name="nd_box" size={[260, 300]} anchor={[0.5, 0]} y={-150}>
          <Img name="img_boxBottom" frame="scene/ball/boxBottom" size={[240, 170]} anchor={[0.5, 0]} />
          <node name="nd_boxTop" y={160}>
            <Img name="img_boxTop" frame="scene/ball/boxTop" size={[270, 120]} anchor={[0.1, 0.1]} x={-108} />
          </node>
          <node name="spine_openBox" y={150} components={{ Skeleton: { data: 'rig:fx_openBox' } }} hidden />
        </node>
        <Ribbon name="img_getAward" kind="gold" text="高级礼盒" font={46} size={[480, 92]} top={-30} />
        <Row name="nd_getAwardTip" gap={14} size={[700, 44]} bottom={0}>
          <Img name="leftTipBg" frame="star" size={[30, 30]} />
          <Label name="getAwardTip" text="已获得该层剩余全部奖励" size={30} tone="gold" />
          <Img name="rightTipBg" frame="star" size={[30, 30]} />
        </Row>
      </node>
      <node name="nd_reward" size={[700, 470]} y={-200}>
        <Img frame="ui/band" sliced size={[900, 470]} />
        <Label name="rewardTitle" text="奖励" size={34} top={24} />
        <Img name="splitLine" frame="ui/white" size={[520, 3]} top={76} opacity={90} />
        <Scroll name="sc_reward" size={[690, 360]} padding={[14, 0, 14, 0]} align="center" bottom={10}>
          <Grid name="content_reward" columns={5} gap={[14, 6]} live components={{ Layout: { resize: 'container' } }} />
        </Scroll>
      </node>
      <Button name="btn_next" kind="gold" text="下一轮" label="next" size={[300, 104]} font={38} bottom={150} hidden />
    </node>
  </Page>
);
