/*
 * Tells the player that the current stage is already perfectly cleared and offers two choices, to
 * fight on or to go to the newest stage. The toggle's text offers to silence the tip for this
 * login.
 */
import { Button, Label, Toggle, Window } from '#prefab/blocks';

export default (
  <Window name="PrefabTip_FightOldStage" title="提示" size={[640, 470]} layer="PopLayer">
    <Label
      name="lb_text"
      text="当前关卡已完美通关，前往最新关卡挑战可获得更高奖励！"
      size={31}
      tone="brown"
      wrap
      width={540}
      top={90}
      lineHeight={46}
    />
    <Button name="bt_yes" kind="blue" text="继续挑战" size={[240, 96]} left={54} bottom={106} />
    <Button name="bt_go" kind="gold" text="前往" size={[240, 96]} right={54} bottom={106} />
    <Toggle name="tog_noShow" text="本次登录不再提示" bottom={38} />
  </Window>
);
