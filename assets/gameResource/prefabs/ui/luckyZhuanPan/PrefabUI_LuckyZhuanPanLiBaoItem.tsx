import { PackRow } from '../wuhui/_PackRow.tsx';

/** A gift pack with keys for the wheel. */
export default <PackRow name="PrefabUI_LuckyZhuanPanLiBaoItem" components={{ PrefabUI_LuckyZhuanPanLiBaoItem: {} }} />;
