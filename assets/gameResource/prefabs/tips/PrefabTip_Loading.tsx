import { Img, Label } from '#prefab/blocks';

const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };

/** Blocks the screen while something is awaited: "view1" for the network, "view2" for all else. */
export default (
  <node name="PrefabTip_Loading" size={[750, 1625]} components={{ Widget: WHOLE, BlockInput: {} }}>
    <node name="loadingSpriteNode">
      <Img name="view1" frame="ui/round/blue" size={[76, 84]} y={40} />
      <Img name="view2" frame="ui/round/gold" size={[76, 84]} y={40} hidden />
      <Label text="加载中..." size={34} y={-50} />
    </node>
  </node>
);
