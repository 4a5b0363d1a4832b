/*
 * Gives the shared quantity sheet the shop's own prefab name.
 */
import { QuantitySheet } from '../../tips/_QuantitySheet.tsx';

export default <QuantitySheet name="PrefabUI_ShopBuyTip" />;
