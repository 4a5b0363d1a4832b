import { Badge, Bar, Box, Img, Label, Row } from '#prefab/blocks';
import type { NodeProps } from '#prefab/node';

/** Five star icons; the code shows as many as the hero has. */
export const Stars = ({ size = 28, ...rest }: Omit<NodeProps, 'size'> & { size?: number }) => (
  <Row name="nd_stars" gap={-4} size={[size * 5, size]} {...rest} live>
    {[1, 2, 3, 4, 5].map((i) => (
      <Img name={`star_${i}`} frame="hero_star_1" size={[size, size]} />
    ))}
  </Row>
);

export const CARD: [width: number, height: number] = [158, 216];

/** The hero card used by all lists: portrait, element, quality, stars, and the in-team mark. */
export const HeroCard = ({ children, ...rest }: NodeProps) => (
  <node size={CARD} {...rest} components={{ Button: { pressScale: 0.95 }, ...rest.components }}>
    <Img name="icon_kuang" frame="heroQualityKuang_1" sliced size={CARD} />
    <Img frame="ui/glow" size={[150, 150]} y={26} opacity={150} />
    <Img name="icon_hero" size={[138, 138]} y={26} />
    <Img name="icon_ze" frame="heroQualityZe_1" size={[62, 62]} left={0} top={0} />
    <Img name="icon_flag" frame="heroFlag_Ice" size={[38, 38]} left={5} top={5} />
    <Box name="nd_equiped" frame="ui/pill" size={[100, 34]} y={-12} color={0x8dff8a} hidden>
      <Label text="已上阵" size={20} tone="mint" />
    </Box>
    <Stars size={25} y={-42} />
    {children}
  </node>
);

const BAR: [width: number, height: number] = [112, 24];

/** The level at the bottom of a card, and the shard bar, which turns green when there are enough shards to upgrade. */
export const LevelAndShards = () => (
  <node name="level" size={CARD}>
    <Bar name="pb_part" kind="green" size={BAR} progress={0.5} left={38} bottom={20} hidden />
    <Bar name="pb_part2" kind="blue" size={BAR} progress={0.5} left={38} bottom={20} />
    <Label name="lb_partNum" size={18} x={15} y={-75} width={104} />
    <Img frame="ui/round/night" size={[46, 50]} left={1} bottom={8} />
    <Label name="lb_lv" size={22} width={40} x={-55} y={-73} />
  </node>
);

/** A pulsing badge that marks an available action. */
export const CardBadge = (props: NodeProps) => (
  <Badge
    right={-4}
    top={-6}
    hidden
    {...props}
    components={{ ClipAnimation: { clips: ['clip:clips/pulse'], playOnLoad: true } }}
  />
);
