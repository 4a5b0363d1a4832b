/*
 * Gives the shared board row its prefab name and its component.
 */
import { BoardRow } from './_BoardRow.tsx';

export default <BoardRow name="PrefabUI_RankItem" components={{ PrefabUI_RankItem: {} }} />;
