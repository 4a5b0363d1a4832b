import { type FlowProps, Img, Row } from '#prefab/blocks';

const SIDE = 22;

/** One pip per position of a skill slot; `drawStars` lights the occupied ones. */
export const Pips = (props: FlowProps) => (
  <Row gap={8} size={[3 * SIDE + 16, SIDE]} {...props}>
    {[1, 2, 3].map(() => (
      <node size={[SIDE, SIDE]}>
        <Img frame="ui/round" sliced size={[SIDE, SIDE]} color={0x8b7a5c} opacity={120} />
        <Img name="img_star1" frame="ui/round" sliced size={[SIDE, SIDE]} color={0xff9d2e} />
      </node>
    ))}
  </Row>
);
