/*
 * Fills the shared result panel for the tower with rewards and a row of choices: retry, next floor
 * or return. It leaves out the experience and statistics parts.
 */
import { Button, Label, Row } from '#prefab/blocks';
import { CostButton } from '../stage/_CostButton.tsx';
import { GameOver, GrowStronger, Rewards } from './_GameOver.tsx';

/**
 * Passed to both cost buttons, so a retry and the next floor show the same item as their price.
 */
const VOUCHER = 12;
/**
 * Two holders and the gap take 310 + 30 + 310 = 650 of the row's 700. All three would need 990, so
 * one has to be hidden.
 */
const HOLDER: [number, number] = [310, 150];
/**
 * Slightly smaller than the holder, which leaves a margin around each button.
 */
const BUTTON: [number, number] = [300, 124];

export default (
  <GameOver name="PrefabUI_GameOver_Tower">
    <Label name="lb_stage" size={40} tone="gold" y={312} />
    <Label name="lb_level" size={32} y={262} />
    <Rewards y={10} />
    <Row name="nd_btns" gap={30} size={[700, 150]} y={-310} live>
      <node name="nd_again" size={HOLDER}>
        <CostButton
          name="btn_again"
          kind="gold"
          text="再次挑战"
          label="lb_ewsh"
          item={VOUCHER}
          cost="lb_num"
          size={BUTTON}
        />
      </node>
      <node name="nd_next" size={HOLDER}>
        <CostButton
          name="btn_next"
          kind="gold"
          text="下一层"
          label="lb_next"
          item={VOUCHER}
          costs="nd_nextCosts"
          cost="lb_nextnum"
          size={BUTTON}
        />
        <Label name="lb_cd" size={24} tone="mint" y={-88} width={300} />
      </node>
      <node name="nd_back" size={HOLDER}>
        <Button name="btn_backHome" kind="blue" text="返回" font={40} label="lb_backHome" size={BUTTON} />
      </node>
    </Row>
    <GrowStronger y={-500} />
  </GameOver>
);
