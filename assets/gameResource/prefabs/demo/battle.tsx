/*
 * Lays out a still picture of a battle from literal values: a field of cells with monsters, a
 * strip of heroes below it, and bars of counters and buttons at the top and bottom. Monsters are
 * placed by column and row, which `Monster` turns into offsets from the centre of the field. The
 * aiming dots, bullets and damage numbers skip the grid and use such offsets directly. Siblings
 * are drawn in the order written, so the cells come first and the numbers last.
 */
import { Bar, Box, Button, Card, Column, Counter, Grid, IconButton, Img, Label, Page, Row } from '#prefab/blocks';

const COLUMNS = 7;
const ROWS = 9;
/**
 * Distance between the centres of neighbouring cells. The cell picture is 92 wide, and the Grid
 * gap is derived as 98 - 92 = 6, so a new picture size has to be changed in both places or the
 * monsters drift off their cells.
 */
const CELL = 98;

interface MonsterProps {
  icon: string;
  /**
   * Leftmost column that the monster covers, counted from 0.
   */
  column: number;
  /**
   * Topmost row that it covers, counted from 0 downwards, although y grows upwards.
   */
  row: number;
  /**
   * Ready text, not computed from `left`. The one-cell monsters agree on a full value of 3700, so
   * 2960 goes with 0.8.
   */
  hp: string;
  /**
   * Share of the hit points that remains, from 0 to 1; it fills the bar.
   */
  left: number;
  /** Cells that it covers, across and down. */
  cells?: number;
}

/** A monster on its cell, with its hit points at its feet. */
const Monster = ({ icon, column, row, hp, left, cells = 1 }: MonsterProps) => {
  // 86 per cell leaves a margin inside the 98 step. The position is the centre of the covered
  // block: the dragon with 3 cells at column 2, row 0 gets x = (2 - 2) * 98 = 0 and y = (3 - 0) *
  // 98 = 294, the middle of columns 2 to 4 and rows 0 to 2. The bar and its label have just two
  // sizes, one for a single cell and one for anything larger.
  const size = cells * 86;
  return (
    <node
      name="monster"
      size={[size, size]}
      x={(column + (cells - COLUMNS) / 2) * CELL}
      y={((ROWS - cells) / 2 - row) * CELL}
    >
      <Img name="shadow" frame="ui/shadow" size={[size * 0.8, size * 0.22]} y={-size * 0.32} />
      <Img name="icon" frame={icon} size={[size * 0.86, size * 0.86]} y={size * 0.06} />
      <Bar
        name="pb_hp"
        kind="red"
        progress={left}
        size={[cells === 1 ? 76 : 224, cells === 1 ? 17 : 22]}
        bottom={cells === 1 ? -2 : -28}
      />
      <Label name="lb_hp" text={hp} size={cells === 1 ? 21 : 30} bottom={cells === 1 ? 8 : -12} />
    </node>
  );
};

interface HeroProps {
  icon: string;
  x: number;
  size?: number;
}

/**
 * Raises a larger hero by half of its extra size so that all stand on one line: size 82 gives y 0,
 * size 112 gives y 15, and both lower edges are at -41. The default must stay equal to the 82 in
 * the formula.
 */
const Hero = ({ icon, x, size = 82 }: HeroProps) => (
  <node name="hero" size={[size, size]} x={x} y={(size - 82) / 2}>
    <Img name="shadow" frame="ui/shadow" size={[size, size * 0.28]} bottom={-size * 0.1} />
    <Img name="icon" frame={icon} size={[size, size]} />
  </node>
);

/**
 * Offsets are from the centre of the field, not cell numbers, so a bullet can be between cells.
 */
const Flying = ({ icon, x, y, angle }: { icon: string; x: number; y: number; angle: number }) => (
  <Img name="bullet" frame={icon} size={[44, 44]} x={x} y={y} angle={angle} />
);

/**
 * Alternating by index gives a chequered pattern only because a row has an odd number of cells:
 * cell 0 uses picture 1 and cell 7, below it, picture 2. An even `COLUMNS` would give stripes.
 */
const cells = Array.from({ length: COLUMNS * ROWS }, (_, i) => (
  <Img name="cell" frame={`demo/cell/${(i % 2) + 1}`} size={[92, 92]} />
));

/**
 * A dotted line from (-192, -186) on the field down to about (2, -498), just above the centre of
 * the large hero at x 0. Opacity rises from 150 to 246 on the way, so the line fades away from the
 * hero.
 */
const aim = Array.from({ length: 13 }, (_, i) => (
  <Img name="point" frame="ui/round" size={[15, 15]} x={-192 + i * 16.2} y={-186 - i * 26} opacity={150 + i * 8} />
));

/**
 * The field stays at y 0 so that the aiming line, which is placed inside it, meets the hero strip
 * at y -540. The field is 7 * 98 + 16 = 702 wide and 9 * 98 + 16 = 898 high.
 */
export default (
  <Page name="DemoBattle" component={false} back={false} background="demo/wood">
    <node name="nd_field" size={[COLUMNS * CELL + 16, ROWS * CELL + 16]} y={0}>
      <Img frame="demo/castle" size={[150, 150]} x={10} y={568} />
      <Img frame="demo/rock" size={[84, 84]} x={118} y={538} />
      <Img frame="demo/evergreen-tree" size={[142, 142]} x={-310} y={525} />
      <Img frame="demo/deciduous-tree" size={[136, 136]} x={-190} y={530} />
      <Img frame="demo/evergreen-tree" size={[122, 122]} x={265} y={530} />
      <Img frame="demo/deciduous-tree" size={[158, 158]} x={358} y={522} />
      <Box name="back" frame="demo/field" size={[COLUMNS * CELL + 16, ROWS * CELL + 16]}>
        <Grid columns={COLUMNS} gap={CELL - 92} left={8} right={8} top={11} bottom={8}>
          {cells}
        </Grid>
      </Box>
      <Monster icon="demo/goblin" column={0} row={0} hp="2960" left={0.8} />
      <Monster icon="demo/spider" column={6} row={0} hp="3330" left={0.9} />
      <Monster icon="demo/dragon" column={2} row={0} hp="72.0万" left={0.71} cells={3} />
      <Monster icon="demo/ghost" column={1} row={1} hp="2220" left={0.6} />
      <Monster icon="demo/bat" column={0} row={2} hp="1295" left={0.35} />
      <Monster icon="demo/frog" column={5} row={2} hp="3700" left={1} />
      <Monster icon="demo/wrapped-gift" column={1} row={3} hp="3700" left={1} />
      <Monster icon="demo/scorpion" column={3} row={3} hp="2590" left={0.7} />
      <Monster icon="demo/snake" column={6} row={3} hp="740" left={0.2} />
      <Monster icon="demo/goblin" column={2} row={4} hp="1665" left={0.45} />
      <Monster icon="demo/ogre" column={5} row={4} hp="3700" left={1} />
      <Monster icon="demo/rock" column={0} row={5} hp="3700" left={1} />
      <Monster icon="demo/alien-monster" column={4} row={5} hp="2442" left={0.66} />
      <Monster icon="demo/ghost" column={6} row={5} hp="3256" left={0.88} />
      <Monster icon="demo/frog" column={2} row={6} hp="444" left={0.12} />
      {aim}
      <Flying icon="demo/dagger" x={-226} y={-190} angle={130} />
      <Flying icon="demo/dagger" x={-164} y={-318} angle={110} />
      <Flying icon="demo/dagger" x={50} y={-88} angle={20} />
      <Flying icon="demo/snowflake" x={146} y={-238} angle={0} />
      <Label text="-880" size={32} x={-74} y={166} />
      <Label text="-3280" size={40} x={56} y={92} />
      <Label text="-1250" size={34} tone="sky" x={-256} y={-46} />
      <Label text="暴击 9,640" size={48} tone="gold" x={186} y={-24} />
      <Column name="nd_combo" x={320} y={-170} gap={-8}>
        <Label name="lb_combo" text="37" size={64} tone="gold" />
        <Label text="连击" size={28} />
      </Column>
    </node>

    <node name="nd_heroes" size={[750, 82]} y={-540}>
      <Hero icon="demo/person-mage" x={-270} />
      <Hero icon="demo/person-elf" x={-170} />
      <Hero icon="demo/prince" x={0} size={112} />
      <Hero icon="demo/ninja" x={122} />
      <Hero icon="demo/guard" x={228} />
      <Hero icon="demo/person-fairy" x={314} />
      <Bar name="pb_hp" kind="green" progress={0.81} size={[220, 26]} text="4,120" bottom={-42} />
    </node>

    <Row name="nd_top" gap={12} left={20} right={20} top={36} padding={[0, 0, 0, 0]}>
      <Counter name="nd_songguo" icon="demo/chestnut" text="1,280" size={[150, 64]} />
      <Counter name="nd_crystal" icon="demo/gem-stone" text="36" size={[140, 64]} />
      <Column grow={1} gap={6}>
        <Label name="lb_chapter" text="第3章 幽暗森林" size={28} />
        <Bar name="pb_ceng" kind="gold" progress={0.55} size={[258, 26]} />
      </Column>
      <IconButton name="btn_pause" sign="pause" size={[76, 84]} />
    </Row>

    <Row name="nd_bottom" gap={14} left={24} right={24} bottom={44} justify="between">
      <Button name="btn_auto" kind="teal" icon="demo/robot" text="自动" size={[150, 108]} iconSize={50} font={26} />
      <Row gap={12}>
        <Card name="skill_1" dark quality="gold" size={[100, 114]}>
          <Img name="icon" frame="demo/phoenix-bird" size={[74, 74]} y={3} />
        </Card>
        <Card name="skill_2" dark quality="purple" size={[100, 114]}>
          <Img name="icon" frame="demo/unicorn" size={[74, 74]} y={3} />
        </Card>
        <Card name="skill_3" dark quality="blue" size={[100, 114]}>
          <Img name="icon" frame="demo/t-rex" size={[74, 74]} y={3} />
        </Card>
      </Row>
      <Button name="btn_speed" kind="gold" text="×2" size={[160, 108]} font={40} />
    </Row>
  </Page>
);
