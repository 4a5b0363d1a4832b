/*
 * The purchase dialog, which is the shared quantity sheet under its own name.
 */
import { QuantitySheet } from './_QuantitySheet.tsx';

export default <QuantitySheet name="PrefabTip_Buy" />;
