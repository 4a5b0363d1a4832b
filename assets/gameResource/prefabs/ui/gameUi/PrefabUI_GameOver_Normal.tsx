/*
 * Fills the shared result panel for a normal stage and adds a button block below the rewards: the
 * advertisement button, the next-chapter and return buttons, and the ways to grow stronger. The
 * block is one node, so its children's offsets are relative to it: `nd_ads` at 122 ends up at -452
 * + 122 = -330 in the panel.
 */
import { Box, Button, Img, Label } from '#prefab/blocks';
import { Experience, GameOver, GrowStronger, Rewards, Statistics } from './_GameOver.tsx';

/** The items that the advertisement doubles. */
const [BLUE_ORE, PINE_CONES] = [3, 102001];

/**
 * `btn_nextState` and `btn_backHome` have no x and so start on the same spot. To show both, code
 * has to move them apart; at 320 each they fit side by side in the 700 of `nd_nexts`. The two item
 * numbers only choose the icon frames here, such as `itemOutLineIcon_3`.
 */
export default (
  <GameOver name="PrefabUI_GameOver_Normal">
    <Label name="lb_stage" size={40} tone="gold" y={312} />
    <Label name="lb_level" size={32} y={262} />
    <Experience y={204} />
    <Rewards y={-56} />
    <Statistics />
    <node name="nd_btns" size={[750, 420]} y={-452}>
      <node name="nd_ads" size={[700, 140]} y={122}>
        <Label name="lb_adTimes" size={24} y={62} width={500} />
        <Button name="btn_ads" kind="teal" size={[540, 104]} y={-8}>
          <Img name="ads" frame="ui/video" size={[56, 56]} left={26} y={4} />
          <Label name="lb_ewsh" text="奖励翻倍" size={38} x={-100} y={4} />
          <Box name="back_zuanshi" frame="ui/pill" size={[146, 54]} x={69} y={4}>
            <Img name="icon_zuanshi" frame={`itemOutLineIcon_${BLUE_ORE}`} size={[50, 50]} left={4} />
            <Label name="lb_blueCoin" text="100%" size={28} tone="mint" x={24} />
          </Box>
          <Box name="back_songguo" frame="ui/pill" size={[100, 54]} x={200} y={4}>
            <Img name="icon_songguo" frame={`itemOutLineIcon_${PINE_CONES}`} size={[50, 50]} left={4} />
            <Label name="lb_heroLvUpAdd" text="+" size={36} tone="mint" x={24} />
          </Box>
        </Button>
      </node>
      <node name="nd_nexts" size={[700, 110]} y={-8}>
        <Button name="btn_nextState" kind="gold" text="下一章" font={44} label="lb_nextState" size={[320, 110]} />
        <Button name="btn_backHome" kind="blue" text="返回营地" font={38} label="lb_backHome" size={[320, 110]} />
      </node>
      <GrowStronger y={-154} />
    </node>
  </GameOver>
);
