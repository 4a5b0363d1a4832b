import { Box, Img, Label, Rich } from '#prefab/blocks';
import type { Tone } from '#prefab/look';

const BAND: [number, number] = [670, 78];
/** Room for the level or the star. */
const GOAL = 116;

/** The level or the star at which it is gained. */
const Goal = ({ lock = '', tone }: { lock?: string; tone: Tone }) => (
  <node size={[GOAL, 70]} left={14}>
    <Label name={`lb_lv${lock}`} size={28} tone={tone} width={GOAL - 10} />
    <node name={`nd_star${lock}`} size={[GOAL, 60]} hidden>
      <Img name={`icon_star${lock}`} frame="hero_star_1" size={[44, 44]} x={-24} />
      <Label name={`lb_star${lock}`} size={28} tone={tone} x={24} />
    </node>
  </node>
);

/** It counts for all heroes. */
const Everybody = ({ name }: { name: string }) => (
  <Box name={name} frame="ui/tag/purple" size={[62, 42]} right={74}>
    <Label text="全局" size={20} />
  </Box>
);

export default (
  <node name="PrefabUI_HeroUpgradeItem" size={[BAND[0], 86]} components={{ PrefabUI_HeroUpgradeItem: {} }}>
    <node name="nd_lockShow" size={BAND}>
      <Img frame="ui/inset" sliced size={BAND} />
      <Goal lock="Lock" tone="soft" />
      <Label name="lb_descLock" size={23} tone="soft" align="left" left={GOAL + 26} width={420} />
      <Everybody name="nd_quanjuLock" />
    </node>
    <node name="nd_unlockShow" size={BAND}>
      <Img name="back_Lv" frame="ui/card/gold" sliced size={BAND} anchor={[0, 0.5]} left={0} />
      <Img name="back_Star" frame="ui/card/blue" sliced size={BAND} anchor={[0, 0.5]} left={0} hidden />
      <Goal tone="orange" />
      <Rich name="rt_desc" size={23} left={GOAL + 26} width={420} />
      <Everybody name="nd_quanjuUnlock" />
    </node>
    <node name="nd_shaoguang" size={BAND} anchor={[0, 0.5]} left={0} components={{ Mask: {} }} hidden>
      <Img name="img_shaoguang" frame="ui/sheen" size={[60, 120]} x={-26} angle={-14} />
    </node>
    <node name="nd_locked" size={[46, 46]} right={18}>
      <Img frame="ui/lock" size={[40, 40]} opacity={190} />
      <Img name="img_open" frame="unlocked" size={[46, 46]} hidden />
    </node>
    <Img name="nd_unlock" frame="check-mark-button" size={[42, 42]} right={20} />
  </node>
);
