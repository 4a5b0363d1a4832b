import { Img, Label } from '#prefab/blocks';

/** Stands in for the camp until it is built. */
export default (
  <node name="Scene_Main" size={[750, 1625]}>
    <Img frame="launch/back" size={[750, 1700]} bottom={0} components={{ Widget: { bottom: 0, centerX: 0 } }} />
    <Label
      name="lb_welcome"
      text="营地正在搭建中"
      size={54}
      tone="gold"
      components={{ Widget: { centerX: 0, centerY: 120 } }}
    />
  </node>
);
