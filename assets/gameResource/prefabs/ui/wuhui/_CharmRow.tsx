import { Img, Label, PlayerFace, Row } from '#prefab/blocks';
import type { NodeProps } from '#prefab/node';

export const ROW: [width: number, height: number] = [636, 100];

/** A charm score with its icon. */
export const Charm = ({ tone, label, ...rest }: NodeProps & { tone: 'white' | 'brown'; label: string }) => (
  <Row gap={4} size={[180, 40]} {...rest} live>
    <Img frame="itemOutLineIcon_10004" size={[36, 36]} />
    <Label name={label} size={27} tone={tone} />
  </Row>
);

/**
 * A row of the ball's ranking: rank, avatar, name and charm. `own` gives the labels of the player's row their names.
 */
export const CharmRow = ({ own = '', children, ...rest }: NodeProps & { own?: string }) => (
  <node size={ROW} {...rest}>
    <Img name="icon_rankBg" frame={`wuhui_rankBg1_${own ? 0 : 1}`} sliced size={ROW} />
    <Label name={own ? 'lb_selfRank_rank' : 'lb_rank'} size={32} tone="brown" x={-266} width={84} />
    <PlayerFace size={[76, 76]} x={-180} y={2} />
    <Label name={own ? 'lb_selfName_rank' : 'lb_name'} size={26} tone="brown" align="left" left={192} width={230} />
    <Charm label={own ? 'lb_selfScore_rank' : 'lb_score'} tone="brown" right={12} />
    {children}
  </node>
);
