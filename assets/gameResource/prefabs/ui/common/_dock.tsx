import { Entry, type EntryProps, Img } from '#prefab/blocks';

/** Between the middles of two places. */
const STEP = 146;
export const DOCK_HEIGHT = 150;

interface PlaceProps extends EntryProps {
  name: string;
  /** -2 to 2, from the left; 0 is the golden one in the middle. */
  place: number;
  /** The feature it leads to: a lock lies here until it opens. */
  system?: number;
}

/** One of the five places in the dock at the foot of the home screen. Both bars have some. */
export function DockPlace({ place, system, components, ...entry }: PlaceProps) {
  const isMiddle = place === 0;
  const look = isMiddle && { Sprite: { frame: 'frame:ui/dock/on', type: 'sliced' } };
  const unlock = system && { SystemUnlockComponent: { id: system } };
  return (
    <node name="place" size={[STEP, DOCK_HEIGHT]} x={place * STEP} bottom={0}>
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
