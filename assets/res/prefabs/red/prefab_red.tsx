import { Img } from '#prefab/blocks';

/** The red notification dot. It bounces periodically. */
export default (
  <node name="prefab_red" size={[34, 34]} components={{ RedAnim2Comp2D: {} }}>
    <Img name="img_1" frame="red/point" size={[34, 34]} />
  </node>
);
