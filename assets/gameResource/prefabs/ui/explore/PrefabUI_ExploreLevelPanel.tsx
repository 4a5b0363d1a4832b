/*
 * Compares the benefits of the current reputation level with those of the next and shows the
 * progress towards it. The comparison rows are generated from a table that also supplies their
 * node names. The states for a blocked upgrade and for the top level are already in place at the
 * bottom, but hidden.
 */
import { Box, Button, Img, Label, Row } from '#prefab/blocks';
import { Shine } from '../../components/_Shine.tsx';
import { Sheet } from '../../tips/_Sheet.tsx';

/**
 * `name` becomes part of three node names: "MaxLv" gives "lb_maxLvLeft", "img_arrowMaxLv" and
 * "lb_maxLvRight".
 */
const ROWS = [
  { text: '等级:', name: 'Level' },
  { text: '探险等级上限:', name: 'MaxLv' },
  { text: '探险数量上限:', name: 'MaxNum' },
];
/**
 * Distance from one row to the next; the boxes are 8 lower, so 54 high. They start at 266, 328 and
 * 390, and the last ends at 444, just above the difficulty row at 458.
 */
const ROW = 62;
/**
 * Spread into both the gold and the grey button, so that one replaces the other without a jump.
 * The cast keeps `size` a pair instead of a plain number array.
 */
const BUTTON = { size: [300, 100] as [number, number], bottom: 36, text: '升级', font: 36 };
/**
 * The fills measure 432 by 36, which leaves a rim of 4 on every side; change them together with
 * this size. The blue fill is anchored at its left edge, so it grows to the right.
 */
const BAR: [width: number, height: number] = [440, 44];

/** A row with a value at the current level and at the next one. */
const Change = ({ text, name, top }: { text: string; name: string; top: number }) => (
  <Box frame="ui/inset" size={[540, ROW - 8]} top={top}>
    <Label text={text} size={27} tone="brown" align="left" left={20} />
    <Label name={`lb_${lower(name)}Left`} text="1" size={31} tone="brown" x={70} />
    <Img name={`img_arrow${name}`} frame="ui/sign/right" size={[34, 34]} color={0x58b84a} x={138} />
    <Label name={`lb_${lower(name)}Right`} text="2" size={31} tone="green" x={206} />
  </Box>
);

/**
 * Lowers just the first letter, so "MaxNum" becomes "maxNum"; an empty name stays empty. `Change`
 * needs it when a row is built, so it must be initialised before the default export below.
 */
const lower = (name: string): string => name.charAt(0).toLowerCase() + name.slice(1);

/** The exploration reputation: the benefits of its level, and the upgrade to the next. */
export default (
  <Sheet name="PrefabUI_ExploreLevelPanel" title="声望等级" size={[620, 850]}>
    <node size={[170, 170]} top={74}>
      <Img frame="ui/glow" size={[280, 280]} color={0xffc04a} opacity={150} />
      <Img name="icon_swBg" frame="fashion_qualityBg2_4" size={[160, 160]} />
      <Img frame="itemIcon_19" size={[124, 124]} />
      <Shine size={150} />
    </node>
    {ROWS.map((row, i) => (
      <Change {...row} top={266 + ROW * i} />
    ))}
    <Row name="nd_unlockDifficulty" gap={12} size={[500, 44]} top={458} live>
      <Label text="解锁难度:" size={27} tone="brown" />
      <Label name="lb_difficulty2" text="精英" size={30} tone="purple" />
      <Label name="lb_difficulty3" text="大师" size={30} tone="red" />
    </Row>
    <node name="pb_exploreExp" size={BAR} top={526} components={{ ProgressBar: { bar: 'node:./img_exploreExpBar' } }}>
      <Img frame="ui/bar/back" sliced size={BAR} />
      <Img name="img_exploreExpBar" frame="ui/bar/blue" sliced size={[432, 36]} left={4} anchor={[0, 0.5]} />
      <Img name="img_exploreExpBar2" frame="ui/bar/gold" sliced size={[432, 36]} left={4} hidden />
      <Label name="lb_progress" text="0/40" size={27} y={1} />
    </node>
    <Label name="lb_needPlayerLv" size={25} tone="red" top={584} width={500} />
    <Button name="btn_up" kind="gold" {...BUTTON} />
    <Button name="btn_up_gray" kind="grey" {...BUTTON} hidden />
    <Label name="nd_max" text="等级已满" size={36} tone="orange" bottom={66} hidden />
  </Sheet>
);
