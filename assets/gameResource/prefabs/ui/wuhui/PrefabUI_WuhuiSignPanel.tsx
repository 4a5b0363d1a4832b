import { Countdown } from '#prefab/blocks';
import { Sheet } from '../../tips/_Sheet.tsx';
import { SignDays } from '../newPlayer/_SignDays.tsx';

/** The ball's seven-day sign-in. */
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
