import { Page } from '#prefab/blocks';
import { BeastBanner } from './_BeastBanner.tsx';

/** The short animation shown when a beast enters the battle. */
export default (
  <Page name="PrefabUI_BeastSkillShow" layer="PopLayer" back={false} still>
    <BeastBanner name="nd_banner" y={160} />
  </Page>
);
