/*
 * Declares the fashion attribute overview panel by giving AttributeSheet its prefab name and
 * title.
 */
import { AttributeSheet } from '../../tips/_AttributeSheet.tsx';

export default <AttributeSheet name="PrefabUI_FashionAllAttrPanel" title="时装属性总览" />;
