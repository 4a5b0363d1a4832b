/*
 * Lets the player pick bonuses from a grid of three columns over several rounds, with a timer
 * above it and the selection text below. Next and start each exist as a coloured and a grey
 * button, so the look changes by swapping nodes rather than by recolouring one. The taken bonuses
 * are passed as `over` and start hidden.
 */
import { Button, IconButton, Img, Label, List, Row, Window } from '#prefab/blocks';
import { TakenBonuses } from './_TakenBonuses.tsx';
import Offer from './PrefabTip_ChallengeBonusItem.tsx';

/**
 * The row is 660 wide: three buttons with gaps of 14 take 646, while four would need 866, so at
 * most three fit at a time.
 */
const BUTTON: [number, number] = [206, 100];

/** The rounds of bonus choices before the first volley. */
export default (
  <Window
    name="PrefabTip_ChallengeBonus"
    layer="PopLayer"
    size={[710, 1070]}
    y={20}
    title="请选择奖励"
    modal
    still
    over={<TakenBonuses list="ScrollView" />}
  >
    <Label name="txtTimer" size={30} tone="brown" top={66} />
    <IconButton name="btn_showInfo" sign="lines" right={22} top={18} />
    <List name="sc" columns={3} gap={[14, 14]} padding={6} left={26} right={26} top={116} height={750}>
      {Offer}
    </List>
    <Label name="txtSelected" size={28} tone="brown" bottom={154} />
    <Row name="nd_btns" gap={14} size={[660, 100]} bottom={36} live>
      <Button name="btnAgain" kind="teal" size={BUTTON}>
        <Img name="ads" frame="ui/video" size={[40, 40]} left={14} y={4} />
        <Label name="Label" text="多选一轮" size={29} x={22} y={4} width={136} />
      </Button>
      <Button name="btnSelect" kind="blue" text="快速选择" font={32} size={BUTTON} />
      <Button name="btnNext" kind="gold" text="下一轮" font={36} size={BUTTON} />
      <Button name="btnNextN" kind="grey" text="下一轮" font={36} size={BUTTON} />
      <Button name="btnStart" kind="gold" text="开始" font={36} size={BUTTON} />
      <Button name="btnStartN" kind="grey" text="开始" font={36} size={BUTTON} />
    </Row>
  </Window>
);
