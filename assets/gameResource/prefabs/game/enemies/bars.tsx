/*
 * Builds three hit-point bars from one template, differing in size, font and fill colour.
 */
import { Img, Label } from '#prefab/blocks';

interface BarProps {
  name: string;
  /**
   * Outer size, including the rim around the fills.
   */
  size: [width: number, height: number];
  /**
   * Also raises the number: font 21 on a bar 16 high gives y = 8 + 3.36.
   */
  font: number;
  /** Picture of the bar's fill. */
  fill: string;
}

/** A hit-point bar with the number on its upper edge. The light part drains after a hit. */
const HitPoints = ({ name, size: [width, height], font, fill }: BarProps) => {
  // Leaves a rim of 3 on each side, matching `left={3}` below: 236 by 24 becomes 230 by 18. Both
  // fills are anchored at the left edge, so they shrink towards it.
  const inner: [number, number] = [width - 6, height - 6];
  return (
    <node
      name={name}
      size={[width, height]}
      components={{
        Enemy_HPBar: { bar: 'node:bar', chase: 'node:chase', txt: 'node:txt', bossIcon: 'node:bossIcon' },
      }}
    >
      <Img name="back" frame="ui/bar/back" sliced size={[width, height]} />
      <Img name="chase" frame="ui/bar/gold" sliced size={inner} left={3} anchor={[0, 0.5]} />
      <Img name="bar" frame={`ui/bar/${fill}`} sliced size={inner} left={3} anchor={[0, 0.5]} />
      <Label name="txt" digits text="0" size={font} y={height / 2 + font * 0.16} />
      <Img
        name="bossIcon"
        frame="enemies/crown"
        size={[height * 1.5, height * 1.35]}
        x={-width / 2 + 2}
        y={height / 2 + 2}
        hidden
      />
    </node>
  );
};

export default (
  <>
    <HitPoints name="PrefabsGame_HPBar_Enemy" size={[78, 16]} font={21} fill="red" />
    <HitPoints name="PrefabsGame_HPBar_Boss" size={[236, 24]} font={32} fill="red" />
    <HitPoints name="PrefabsGame_HPBar_Cage" size={[130, 20]} font={26} fill="blue" />
  </>
);
