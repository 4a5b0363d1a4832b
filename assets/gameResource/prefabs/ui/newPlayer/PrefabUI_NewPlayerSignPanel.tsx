import { Sheet } from '../../tips/_Sheet.tsx';
import { SignDays } from './_SignDays.tsx';

/** The seven-day sign-in of the new-player programme. */
export default (
  <Sheet name="PrefabUI_NewPlayerSignPanel" title="新手签到" size={[664, 570]}>
    <SignDays />
  </Sheet>
);
