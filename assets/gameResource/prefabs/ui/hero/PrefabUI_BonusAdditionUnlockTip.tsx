/*
 * Announces newly unlocked bonuses in two rows of three slots, normal ones above the line and
 * masteries below it.
 */
import { Img, Label, Row } from '#prefab/blocks';
import { Sheet } from '../../tips/_Sheet.tsx';

/**
 * The slots are called `Item0` to `Item2` in both rows, so look them up through the row's own
 * name. Three slots and two gaps take 3 * 164 + 2 * 26 = 544 of the 560 width.
 */
const Slots = ({ name, top }: { name: string; top: number }) => (
  <Row name={name} gap={26} top={top} size={[560, 190]} live>
    {[0, 1, 2].map((slot) => (
      <node name={`Item${slot}`} size={[164, 184]} components={{ Button: {} }}>
        <Img name="icon_qualityBg" size={[132, 132]} top={0} />
        <Img name="icon" size={[100, 100]} top={16} />
        <Label name="lb_name" size={25} width={164} bottom={4} />
      </node>
    ))}
  </Row>
);

/** The bonuses that a new chapter unlocks. */
export default (
  <Sheet name="PrefabUI_BonusAdditionUnlockTip" show="QueueShow" title="解锁新加成" size={[640, 600]}>
    <Slots name="nd_normals" top={84} />
    <Img name="rect" frame="ui/line" size={[520, 4]} top={296} />
    <Label name="lb_title2" text="新精通" size={30} tone="purple" top={308} />
    <Slots name="nd_supers" top={362} />
  </Sheet>
);
