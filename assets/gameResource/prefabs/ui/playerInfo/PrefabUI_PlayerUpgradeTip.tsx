/*
 * Covers the screen with a dark close button and puts the new level, a ribbon and the reward row
 * above it. The reward row starts empty, and the component receives the reward item prefab by
 * reference. On btn_back the Sprite and Button entries follow the spread of backdrop(), so they
 * win over entries of the same key.
 */
import { backdrop, Img, Label, Rays, Ribbon, Row } from '#prefab/blocks';

/**
 * Pins the root and the close button to all four edges.
 */
const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };
const NOTICE_LAYER = 3;

/** Celebrates a new player level. */
export default (
  <node
    name="PrefabUI_PlayerUpgradeTip"
    size={[750, 1625]}
    components={{
      Widget: WHOLE,
      BlockInput: {},
      PrefabUI_PlayerUpgradeTip: { layerZIndex: NOTICE_LAYER, ignoreAnima: true, rewareItem: 'prefab:RewardItem' },
    }}
  >
    <node
      name="btn_back"
      {...WHOLE}
      color={0x120d2c}
      opacity={210}
      components={{ ...backdrop(), Sprite: { frame: 'frame:ui/white' }, Button: { pressScale: 1 } }}
    />
    <node name="Panel" size={[750, 900]} y={40}>
      <Rays size={[820, 820]} y={170} speed={18} />
      <Img frame="glowing-star" size={[330, 330]} y={170} />
      <Label name="lb_curLv" text="2" size={120} y={156} outline={14} />
      <Ribbon kind="gold" text="冒险等级提升" font={50} size={[560, 100]} y={-30} />
      <node name="reward" size={[700, 240]} y={-190}>
        <Label text="升级奖励" size={32} tone="sky" top={0} />
        <Row name="content" gap={26} size={[700, 150]} y={-20} live />
      </node>
      <Label text="点击空白处关闭" size={26} y={-370} />
    </node>
  </node>
);
