/*
 * The purchase tip of the pass: the shared pass layout with its name and title.
 */
import { PassTip } from './_PassTip.tsx';

export default <PassTip name="PrefabTip_BuyZhanling" title="战令" />;
