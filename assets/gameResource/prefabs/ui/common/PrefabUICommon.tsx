import { ItemCounter, RefillBar } from './_counters.tsx';

const [STAMINA, TOWER_VOUCHER] = [6, 12];

/** The currency counters that screens show in their corners. The second variant of each is narrower. */
export default (
  <>
    <ItemCounter name="PrefabUICommon_MyProp" />
    <ItemCounter name="PrefabUICommon_MyProp2" width={160} />
    <RefillBar name="PrefabUICommon_MyStamina" component="UICommon_MyStamina" item={STAMINA} />
    <RefillBar name="PrefabUICommon_MyStamina2" component="UICommon_MyStamina" item={STAMINA} width={176} />
    <RefillBar name="PrefabUICommon_MyTowerVoucher" component="UICommon_MyTowerVoucher" item={TOWER_VOUCHER} />
  </>
);
