/*
 * Draws a progress bar and spaces the chests evenly along it, so that the bar's fill reaches a
 * chest at each fifth of its width. The styles of a chest are stacked in one place, and only the
 * first starts visible. Within a style, "locked" and "unlocked" are alternatives, with "unlocked"
 * hidden at first.
 */
import { Badge, Bar, Img, Label } from '#prefab/blocks';

/**
 * Counts from 1 because the number gives both the node name and the position; a 0 would put a
 * chest at the very start of the bar.
 */
const CHESTS = [1, 2, 3, 4, 5];
/** Distance between two chests. */
const STEP = 94;
/**
 * The width is 94 * 5 = 470, so the bar ends at 104 + 470 = 574. A chest is 92 wide and moves left
 * by half of that, 46, to centre on its step: "box1" has its left edge at 152 and its centre at
 * 198, and "box5" has its centre at 574, the bar's end.
 */
const BAR = { width: STEP * CHESTS.length, left: 104, bottom: 52 };

/**
 * One style of a chest; its name becomes the name of a child node in all five chests, so it must
 * be unique within `looks`.
 */
interface ChestLook {
  name: string;
  closed: string;
  open: string;
}

/** Five chests, "box1" to "box5", along the point bar. Each has one child per style in `looks`. */
export const PointChests = ({ looks }: { looks: readonly ChestLook[] }) => (
  <>
    <Bar name="pb_box" kind="gold" size={[BAR.width, 26]} left={BAR.left} bottom={BAR.bottom} progress={0} />
    {CHESTS.map((n) => (
      <node name={`box${n}`} size={[92, 140]} left={BAR.left + STEP * n - 46} bottom={12} components={{ Button: {} }}>
        {looks.map(({ name, closed, open }, i) => (
          <node name={name} size={[92, 140]} hidden={i > 0}>
            <node name="locked" size={[78, 78]} y={30} components={{ RotaComp2D: {} }}>
              <Img frame={closed} size={[78, 78]} />
              <Badge name="red" right={-8} top={-6} hidden />
            </node>
            <Img name="unlocked" frame={open} size={[78, 78]} y={30} hidden />
            <node name="back" size={[72, 34]} bottom={0}>
              <Label name="lb_num" size={25} width={72} />
            </node>
          </node>
        ))}
      </node>
    ))}
  </>
);
