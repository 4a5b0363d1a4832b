/*
 * Reuses the shared charm row without `own`, so its labels keep the names for other players, such
 * as `lb_rank`.
 */
import { CharmRow } from './_CharmRow.tsx';

export default <CharmRow name="PrefabUI_WuhuiRankItem" components={{ PrefabUI_SubActivityRankItem: {} }} />;
