/*
 * Builds one row of the upgrade list as two full-size versions stacked in the same place, one for
 * a locked effect and one for an unlocked effect. Both use the same helpers, and a Lock suffix
 * keeps their node names apart: the locked version has lb_lvLock where the other has lb_lv. The
 * sheen, lock and check mark lie on top of both versions.
 */
import { Box, Img, Label, Rich } from '#prefab/blocks';
import type { Tone } from '#prefab/look';

/**
 * Size of the visible band. The root node is 86 high, which leaves 8 free between the bands of
 * neighbouring rows.
 */
const BAND: [number, number] = [670, 78];
/** Width of the column with the required level or star. */
const REQUIREMENT_WIDTH = 116;

/** The level or star that unlocks the row's effect. */
const Requirement = ({ lock = '', tone }: { lock?: string; tone: Tone }) => (
  <node size={[REQUIREMENT_WIDTH, 70]} left={14}>
    <Label name={`lb_lv${lock}`} size={28} tone={tone} width={REQUIREMENT_WIDTH - 10} />
    <node name={`nd_star${lock}`} size={[REQUIREMENT_WIDTH, 60]} hidden>
      <Img name={`icon_star${lock}`} frame="hero_star_1" size={[44, 44]} x={-24} />
      <Label name={`lb_star${lock}`} size={28} tone={tone} x={24} />
    </node>
  </node>
);

/** The tag of an effect that applies to all heroes. */
const AllHeroesTag = ({ name }: { name: string }) => (
  <Box name={name} frame="ui/tag/purple" size={[62, 42]} right={74}>
    <Label text="全局" size={20} />
  </Box>
);

/**
 * Both gold and blue backs are anchored at their left edge, so a change of width opens them to the
 * right while the left edge stays put. The Mask cuts the 120 high sheen to the 78 high band.
 * Requirement shows the level first; its star variant starts hidden in the same place.
 */
export default (
  <node name="PrefabUI_HeroUpgradeItem" size={[BAND[0], 86]} components={{ PrefabUI_HeroUpgradeItem: {} }}>
    <node name="nd_lockShow" size={BAND}>
      <Img frame="ui/inset" sliced size={BAND} />
      <Requirement lock="Lock" tone="soft" />
      <Label name="lb_descLock" size={23} tone="soft" align="left" left={REQUIREMENT_WIDTH + 26} width={420} />
      <AllHeroesTag name="nd_quanjuLock" />
    </node>
    <node name="nd_unlockShow" size={BAND}>
      <Img name="back_Lv" frame="ui/card/gold" sliced size={BAND} anchor={[0, 0.5]} left={0} />
      <Img name="back_Star" frame="ui/card/blue" sliced size={BAND} anchor={[0, 0.5]} left={0} hidden />
      <Requirement tone="orange" />
      <Rich name="rt_desc" size={23} left={REQUIREMENT_WIDTH + 26} width={420} />
      <AllHeroesTag name="nd_quanjuUnlock" />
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
