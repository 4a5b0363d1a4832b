import { Sheet } from '../../tips/_Sheet.tsx';
import { SignDays } from './_SignDays.tsx';

/** Seven days, each with a present for who is there. */
export default (
  <Sheet name="PrefabUI_NewPlayerSignPanel" title="新手签到" size={[664, 570]}>
    <SignDays />
  </Sheet>
);
