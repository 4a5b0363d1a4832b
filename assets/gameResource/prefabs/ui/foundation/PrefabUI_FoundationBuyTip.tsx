/*
 * Declares the fund's purchase tip from PassTip, with its name and title.
 */
import { PassTip } from '../../tips/_PassTip.tsx';

export default <PassTip name="PrefabUI_FoundationBuyTip" title="基金" />;
