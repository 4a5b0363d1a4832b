import { Dim, Page } from '#prefab/blocks';

/** The curtain that hides a scene change. It stays open when all panels are closed. */
export default (
  <Page name="PrefabTip_ShadyPlot" component="Tip_ShadyPlot" layer="GuideLayer" still back={false}>
    <Dim name="back" color={0x0c0820} opacity={0} />
  </Page>
);
