/*
 * Adds nothing to the shared filter sheet but a title and size.
 */
import { Filters } from './_Filters.tsx';

export default <Filters name="PrefabUI_EquipmentDelPanel" title="批量分解" size={[620, 560]} />;
