/*
 * Shows a finished exploration as a page with a ribbon, the team and a scrolling grid that starts
 * without rewards. The page's component receives the reward prefab under the key `rewareItem`,
 * which has to keep this spelling to match the component's property. The rays behind the ribbon
 * carry a rotation component.
 */
import { Box, Dim, Img, Label, Page, Ribbon, Scroll } from '#prefab/blocks';
import { TeamSlots } from './_team.tsx';

/**
 * Stretches "btn_back" over the page. It comes after the dimming layer and before the result, and
 * its press scale of 1 keeps it from shrinking when tapped.
 */
const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };

/** The result of an exploration: the team and its rewards. */
export default (
  <Page
    name="PrefabUI_ExploreSuccessPanel"
    layer="PopLayer"
    back={false}
    still
    components={{ PrefabUI_ExploreSuccessPanel: { rewareItem: 'prefab:RewardItem' } }}
  >
    <Dim />
    <node name="btn_back" {...WHOLE} components={{ Button: { pressScale: 1 } }} />
    <node size={[750, 1060]} y={30}>
      <Img frame="ui/band" sliced size={[900, 1000]} />
      <node name="nd_title" size={[600, 130]} top={20}>
        <Img
          frame="ui/rays"
          size={[560, 560]}
          color={0xffdc7a}
          opacity={110}
          components={{ RotaComp2D: { speed: 16 } }}
        />
        <Ribbon kind="gold" text="探险完成" font={50} size={[540, 96]} />
      </node>
      <node name="nd_center" size={[750, 260]} top={180}>
        <Label name="lb_name" size={34} tone="gold" top={0} />
        <TeamSlots name="heroList" top={74} />
      </node>
      <node name="nd_reward" size={[720, 560]} top={460}>
        <Box size={[720, 50]} top={0}>
          <Img frame="ui/line" size={[620, 4]} />
          <Label text="获得奖励" size={32} />
        </Box>
        <Scroll name="sc" size={[700, 430]} columns={5} gap={[14, 6]} padding={[14, 0, 14, 0]} top={66} />
      </node>
    </node>
    <Label name="clickToClose" text="点击空白处关闭" size={26} bottom={120} />
  </Page>
);
