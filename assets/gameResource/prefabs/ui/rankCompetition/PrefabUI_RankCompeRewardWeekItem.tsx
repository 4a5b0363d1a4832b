/*
 * Lays out one row of the weekly rewards. The item holds two complete variants in the same place,
 * both built by `Kind`: a taller one for rank 1 and a normal one for the other ranks. Whatever
 * fills the row has to show one variant and, inside it, the background and the medal or rank text
 * that fit.
 */
import { Box, Img, ItemIcon, Label, Tag } from '#prefab/blocks';

const ROW: [number, number] = [630, 150];
/**
 * 40 higher than `ROW`, to make room for the title. The root has this size too, although the
 * normal variant is lower.
 */
const FIRST: [number, number] = [630, 190];

interface KindProps {
  name: string;
  size: [number, number];
  /** Backgrounds of the row, by node name. */
  backs: Record<string, string>;
  /**
   * Ranks that have a medal image. The images and "lb_rank" share one spot; the text serves ranges
   * such as "4-10".
   */
  medals: number[];
  /**
   * Adds the title box and moves the rewards down by 30. In a row 190 high the box ends 66 from
   * the top and the icons begin at 95 + 30 - 50 = 75, so they don't touch.
   */
  first?: boolean;
}

/**
 * The four reward slots sit at x -180, -60, 60 and 180, which centres them in the 480 of
 * "nd_reward". The backgrounds are 10 lower than the row, so neighbouring rows stay apart.
 */
const Kind = ({ name, size, backs, medals, first = false }: KindProps) => (
  <node name={name} size={size}>
    <Img name="img_light" frame="ui/glow" size={[size[0] + 60, size[1] + 70]} color={0xffd24a} opacity={230} />
    <node name="nd_back" size={size}>
      {Object.entries(backs).map(([back, frame]) => (
        <Img name={back} frame={frame} sliced size={[size[0], size[1] - 10]} />
      ))}
    </node>
    <node name="nd_rank" size={[110, 110]} left={12}>
      {medals.map((rank) => (
        <Img name={`img_rank${rank}`} frame={`wuhui_rankIocn2_${rank}`} size={[100, 100]} />
      ))}
      <Label name="lb_rank" text="4-10" size={36} tone="brown" width={104} />
    </node>
    <node name="nd_reward" size={[480, 110]} right={16} y={first ? -30 : 0}>
      {[1, 2, 3, 4].map((slot) => (
        <ItemIcon name={`ItemIcon${slot}`} framed counted tip size={[100, 100]} x={-180 + 120 * (slot - 1)} />
      ))}
    </node>
    {first && (
      <Box name="nd_title" size={[480, 56]} right={16} top={10}>
        <Label text="专属称号" size={26} tone="orange" align="left" left={14} />
        <Img name="icon_title" size={[206, 76]} x={60} components={{ Button: {} }} />
      </Box>
    )}
    <Tag name="img_me" text="我" font={22} size={[52, 42]} left={-4} top={0} />
  </node>
);

/** The weekly reward for a range of ranks. Rank 1 also gets a title. */
export default (
  <node name="PrefabUI_RankCompeRewardWeekItem" size={FIRST} components={{ PrefabUI_RankCompeRewardWeekItem: {} }}>
    <Kind name="nd_type2" size={FIRST} backs={{ img_rankBg1: 'wuhui_rankBg2_1' }} medals={[1]} first />
    <Kind
      name="nd_type1"
      size={ROW}
      backs={{ img_rankBg2: 'wuhui_rankBg2_2', img_rankBg3: 'wuhui_rankBg2_3', img_rankBg4: 'wuhui_rankBg2_4' }}
      medals={[2, 3]}
    />
  </node>
);
