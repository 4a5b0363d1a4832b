import { Page } from '#prefab/blocks';

/** Dust and hammering over a building that opens. */
export default (
  <Page name="PrefabTip_SysOpen" layer="GuideLayer" still back={false}>
    <node name="sp_unlock" components={{ SpineDelegateComponent: { data: 'rig:fx_unlock' } }} />
  </Page>
);
