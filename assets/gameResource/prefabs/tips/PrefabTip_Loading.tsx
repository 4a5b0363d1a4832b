import { Img, Label, Page } from '#prefab/blocks';

/**
 * The loading overlay: "view1" for network requests, "view2" for everything else. The game also sends requests of its own,
 * which must not cancel a tap.
 */
export default (
  <Page
    name="PrefabTip_Loading"
    component="LoadingPanel"
    layer="LoadingLayer"
    still
    back={false}
    components={{ LoadingPanel: { loadingSpriteNode: 'node:./loadingSpriteNode' }, BlockInput: { onlyNew: true } }}
  >
    <node name="loadingSpriteNode" opacity={0}>
      <Img frame="ui/pill" sliced size={[300, 210]} opacity={235} />
      <Img name="view1" frame="ui/spinner/blue" y={28} components={{ AngleAnimComp2D: { angleSpeed: -300 } }} />
      <Img name="view2" frame="ui/spinner/gold" y={28} components={{ AngleAnimComp2D: { angleSpeed: -300 } }} hidden />
      <Label text="加载中..." size={30} y={-66} />
    </node>
  </Page>
);
