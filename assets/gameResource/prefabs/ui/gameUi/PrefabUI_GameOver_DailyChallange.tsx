/*
 * Fills the shared result panel for the daily challenge with experience, rewards, statistics and a
 * way home; the stage caption is fixed here, while the level label starts without text.
 */
import { Button, Label } from '#prefab/blocks';
import { Experience, GameOver, GrowStronger, Rewards, Statistics } from './_GameOver.tsx';

export default (
  <GameOver name="PrefabUI_GameOver_DailyChallange">
    <Label name="lb_stage" text="每日挑战" size={40} tone="gold" y={312} />
    <Label name="lb_level" size={32} y={262} />
    <Experience y={204} />
    <Rewards y={-56} />
    <Statistics />
    <Button name="btn_backHome" kind="blue" text="返回营地" font={38} label="lb_backHome" size={[320, 110]} y={-350} />
    <GrowStronger y={-510} />
  </GameOver>
);
