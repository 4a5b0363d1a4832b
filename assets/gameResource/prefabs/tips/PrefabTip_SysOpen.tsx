import { Page } from '#prefab/blocks';

/** The construction effect played over a newly unlocked building. */
export default (
  <Page name="PrefabTip_SysOpen" layer="GuideLayer" still back={false}>
    <node name="sp_unlock" components={{ SpineDelegateComponent: { data: 'rig:fx_unlock' } }} />
  </Page>
);
