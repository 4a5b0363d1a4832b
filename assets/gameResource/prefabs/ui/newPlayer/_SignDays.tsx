/*
 * Lays out seven sign-in cells in two rows, with each position worked out from the day number. In
 * every cell the highlight, the claimed cover and the touch area start hidden and lie over the
 * same full cell size.
 */
import { Badge, Box, Img, ItemIcon, Label } from '#prefab/blocks';

const CELL = { width: 140, height: 196, gap: 12 };
const DAYS = ['第一天', '第二天', '第三天', '第四天', '第五天', '第六天', '第七天'];
/** The last day is twice as wide as the others. */
const widthOf = (day: number): number => (day === DAYS.length ? 2 * CELL.width + CELL.gap : CELL.width);

const Day = ({ day }: { day: number }) => {
  const size: [width: number, height: number] = [widthOf(day), CELL.height];
  // Days 1 to 4 fill the first row. Days 5 to 7 start again at column 0, and day 7 covers columns
  // 2 and 3.
  const column = (day - 1) % 4;
  // Day 7 starts at 34 + 2 * 152 = 338 and ends at 630, level with day 4, which leaves 34 free on
  // the right.
  const left = 34 + column * (CELL.width + CELL.gap);
  return (
    <node name={`nd_item${day}`} size={size} left={left} top={day > 4 ? 84 + CELL.height + 18 : 84}>
      <Box frame={day === DAYS.length ? 'ui/card/purple' : 'ui/card/blue'} size={size} />
      <Box name="light" frame="ui/slot/gold" size={size} hidden>
        <Badge right={-6} top={-8} />
      </Box>
      <Label name={`lb_day${day}`} text={DAYS[day - 1]} size={26} tone="brown" top={16} />
      <ItemIcon framed counted tip size={[108, 108]} y={-18} />
      <node name="nd_got" size={size} hidden>
        <Box frame="ui/sheet" size={size} opacity={150} />
        <Img frame="ui/sign/tick" size={[76, 76]} y={-18} />
      </node>
      <node name="img_touch" size={size} components={{ Button: {} }} hidden />
    </node>
  );
};

/** The seven days of a sign-in, 664 units wide. */
export const SignDays = () => (
  <>
    {DAYS.map((_, i) => (
      <Day day={i + 1} />
    ))}
  </>
);
