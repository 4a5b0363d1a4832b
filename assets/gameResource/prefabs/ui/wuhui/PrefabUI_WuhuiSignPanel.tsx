import { Countdown } from '#prefab/blocks';
import { Sheet } from '../../tips/_Sheet.tsx';
import { SignDays } from '../newPlayer/_SignDays.tsx';

/** A present for every day on which the player comes to the ball. */
export default (
  <Sheet
    name="PrefabUI_WuhuiSignPanel"
    component="PrefabUI_SubActivitySingPanel"
    title="每日签到领好礼！"
    size={[664, 620]}
  >
    <SignDays />
    <Countdown label="lb_time" bottom={34} left={34} right={34} />
  </Sheet>
);
