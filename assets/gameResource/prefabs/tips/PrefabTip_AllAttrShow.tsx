/*
 * Lists attribute totals for the guardian spirits in the shared attribute sheet.
 */
import { AttributeSheet } from './_AttributeSheet.tsx';

export default <AttributeSheet name="PrefabTip_AllAttrShow" title="守护灵属性总览" />;
