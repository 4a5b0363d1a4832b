import { PlacedRow } from './_Placed.tsx';

export default <PlacedRow name="PrefabUI_RankItem" components={{ PrefabUI_RankItem: {} }} />;
