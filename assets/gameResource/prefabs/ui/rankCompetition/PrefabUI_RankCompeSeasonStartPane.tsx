import { Dim, Label, Page, Ribbon } from '#prefab/blocks';
import { TierStage } from './_TierStage.tsx';

/** The change from the last season's final tier to the new season's starting tier. */
export default (
  <Page
    name="PrefabUI_RankCompeSeasonStartPane"
    show="QueueShow"
    layer="PopLayer"
    back={false}
    still
    components={{ PrefabUI_RankCompeSeasonStartPane: { btn_closeSelf: 'node:./mask' } }}
  >
    <Dim touch opacity={225} />
    <Ribbon kind="gold" text="赛季结算" font={54} size={[560, 104]} y={470} />
    <node name="nd_season" size={[400, 150]} y={320}>
      <Label name="lb_season" text="S1" size={72} y={34} />
      <Label name="lb_what" text="段位结算" size={34} tone="sky" y={-34} />
    </node>
    <TierStage y={-20} />
    <Label name="clickToClose001" text="点击空白处关闭" size={26} y={-420} />
  </Page>
);
