import type { EntranceName } from '#battle/hud/entrances';
import { Entry, type EntryProps, Img } from '#prefab/blocks';

/** Distance between the centres of two slots. */
const STEP = 146;
export const DOCK_HEIGHT = 150;

interface SlotProps extends EntryProps {
  name: EntranceName;
  /** -2 to 2, from the left; 0 is the golden one in the middle. */
  slot: number;
  /** The feature that it opens; a lock is shown until that is unlocked. */
  system?: number;
}

/** One of the five slots of the dock at the bottom of the home screen. The two bars share them. */
export function DockSlot({ slot, system, components, ...entry }: SlotProps) {
  const isMiddle = slot === 0;
  const look = isMiddle && { Sprite: { frame: 'frame:ui/dock/on', type: 'sliced' } };
  const unlock = system && { SystemUnlockComponent: { id: system } };
  return (
    <node name="slot" size={[STEP, DOCK_HEIGHT]} x={slot * STEP} bottom={0}>
      {system !== undefined && <Img name="lock" frame="ui/lock" size={[46, 46]} opacity={100} hidden />}
      <Entry
        iconSize={80}
        font={28}
        size={isMiddle ? [136, 162] : [STEP, 122]}
        rim={isMiddle ? 16 : 0}
        bottom={isMiddle ? 0 : 14}
        {...entry}
        components={{ ...look, ...unlock, ...components }}
      />
    </node>
  );
}
