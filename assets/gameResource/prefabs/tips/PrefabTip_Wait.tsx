import { Img, Label } from '#prefab/blocks';

const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };

/** An overlay that blocks touches, and shows a spinner when the wait is long. */
export default (
  <node name="PrefabTip_Wait" size={[750, 1625]} components={{ Widget: WHOLE, BlockInput: {}, Tip_Wait: {} }}>
    <Img name="nodeIcon" frame="ui/spinner/blue" y={30} />
    <Label text="请稍等。。" size={30} y={-60} />
  </node>
);
