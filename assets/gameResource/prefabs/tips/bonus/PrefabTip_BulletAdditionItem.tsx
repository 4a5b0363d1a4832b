import { Img } from '#prefab/blocks';

const SIZE: [number, number] = [104, 104];

/** A bonus that is a prerequisite of another. */
export default (
  <node name="PrefabTip_BulletAdditionItem" size={SIZE} components={{ PrefabTip_BulletAdditionItem: {}, Button: {} }}>
    <Img frame="bonusQualityIconFangBg_1" sliced size={SIZE} />
    <Img name="icon" size={[80, 80]} />
  </node>
);
