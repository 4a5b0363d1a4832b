import { PackRow } from './_PackRow.tsx';

/** A gift pack of the ball. */
export default <PackRow name="PrefabUI_WuhuiLiBaoItem" components={{ PrefabUI_SubActivityLiBaoItem: {} }} />;
