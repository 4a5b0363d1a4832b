import { Page } from '#prefab/blocks';
import { BeastBanner } from './_BeastBanner.tsx';

/** A beast enters the battle: it does not stay in the way for long. */
export default (
  <Page name="PrefabUI_BeastSkillShow" layer="PopLayer" back={false} still>
    <BeastBanner name="nd_banner" y={160} />
  </Page>
);
