/*
 * Lays out one skill row, with the name and unlock tip on the first line and the description below
 * them, over a lock overlay that starts hidden.
 */
import { Box, Img, Label, Rich } from '#prefab/blocks';

/**
 * Shared with nd_lock, so the overlay keeps covering the whole row when this changes.
 */
const SIZE: [width: number, height: number] = [580, 156];

export default (
  <Box
    name="PrefabUI_MythicalBeastDetailSkillItem"
    frame="ui/sheet"
    size={SIZE}
    components={{ PrefabUI_MythicalBeastDetailSkillItem: {} }}
  >
    <Box name="nd_lock" frame="ui/inset" size={SIZE} hidden>
      <Img frame="ui/lock" size={[30, 30]} right={126} top={14} />
    </Box>
    <Label name="lb_skillName" size={26} tone="purple" align="left" left={20} top={14} width={330} />
    <Label name="lb_unlockTip" size={23} tone="green" align="right" right={20} top={16} width={180} />
    <Rich name="rt_skillDesc" size={22} width={540} lineHeight={32} top={54} anchor={[0.5, 1]} />
  </Box>
);
