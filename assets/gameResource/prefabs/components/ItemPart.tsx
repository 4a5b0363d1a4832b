import { Img } from '#prefab/blocks';

/** A small item icon that flies to a counter, with its trail. */
export default (
  <node name="ItemPart" size={[52, 52]} components={{ ItemPartComp: {} }}>
    <node name="nd_motion" color={0xfff2b0} components={{ Trail: { width: 18, life: 0.22 } }} hidden />
    <Img name="icon" size={[52, 52]} />
  </node>
);
