/*
 * Draws one cell of the challenge list as layers of equal size. The gold card lies under the texts
 * and the icon, the half-transparent grey one over everything, and both start hidden, so a state
 * shows by turning a layer on.
 */
import { Box, Img, Label } from '#prefab/blocks';
import { SourceHero, Stars } from './_Bonus.tsx';

/**
 * Three cells and two gaps of 14 take 646, exactly what the list has: 710 less 26 margin and 6
 * padding on each side.
 */
const SIZE: [number, number] = [206, 236];

/** A selectable bonus. */
export default (
  <node
    name="PrefabTip_ChallengeBonusItem"
    size={SIZE}
    components={{ PrefabTip_ChallengeBonusItem: {}, Button: { pressScale: 0.95 } }}
  >
    <Box frame="ui/card/blue" size={SIZE} />
    <Box name="nd_sellect" frame="ui/card/gold" size={SIZE} hidden>
      <Img name="icon_selected" frame="ui/check/on" size={[40, 40]} right={4} top={46} />
    </Box>
    <Label name="lb_name" size={24} tone="brown" width={186} top={14} />
    <node size={[128, 128]} y={2}>
      <Img name="icon_back" size={[128, 128]} />
      <Img name="icon" size={[94, 94]} />
    </node>
    <SourceHero side={128} y={2} />
    <Label name="lb_heroName" size={20} tone="purple" width={186} bottom={14} />
    <Stars blinks bottom={12} side={32} />
    <Img name="mask_ready" frame="ui/card/grey" sliced size={SIZE} opacity={150} hidden />
  </node>
);
