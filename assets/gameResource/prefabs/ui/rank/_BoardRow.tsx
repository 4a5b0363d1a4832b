import { Img, Label, PlayerFace, Row } from '#prefab/blocks';
import type { NodeProps } from '#prefab/node';

export const ROW: [width: number, height: number] = [636, 100];

/** Placeholder with two lines, for a chapter's number and name. */
const TWO_LINES = '\n';

/** One score label per board: "lb_num1" to "lb_num3", and "nd_tier" for the ranked board. */
export const Scores = ({ width, tone, ...rest }: NodeProps & { width: number; tone: 'white' | 'brown' }) => (
  <node name="nd_scores" size={[width, 60]} {...rest}>
    <Label name="lb_num1" size={28} tone={tone} width={width} />
    <Label name="lb_num2" text={TWO_LINES} size={22} lineHeight={28} tone={tone} width={width} />
    <Label name="lb_num3" size={26} tone={tone} width={width} />
    <node name="nd_tier" size={[width, 60]} hidden>
      <Row gap={4} y={14} size={[width, 32]} live>
        <Img name="icon_tier" size={[32, 32]} />
        <Label name="lb_tier" size={21} tone={tone} />
      </Row>
      <Label name="lb_num4" size={22} tone={tone} y={-16} width={width} />
    </node>
  </node>
);

/** A row of a leaderboard: rank, avatar, name and score. */
export const BoardRow = ({ children, ...rest }: NodeProps) => (
  <node size={ROW} {...rest}>
    <Img name="img_back" frame="back_1" sliced size={ROW} />
    <Label name="lb_rank" size={32} tone="brown" x={-266} width={84} />
    <PlayerFace size={[76, 76]} x={-180} y={2} />
    <Label name="lb_name" size={26} tone="brown" align="left" left={192} width={220} />
    <Scores width={200} tone="brown" right={16} />
    {children}
  </node>
);
