import { Dim, Page } from '#prefab/blocks';

/** A curtain before a change of scene. Closing all panels leaves it: that happens behind it. */
export default (
  <Page name="PrefabTip_ShadyPlot" component="Tip_ShadyPlot" layer="GuideLayer" still back={false}>
    <Dim name="back" color={0x0c0820} opacity={0} />
  </Page>
);
