import { Box, Img, Label, PlayerFace } from '#prefab/blocks';

const ROW = 624;
const FACE = 92;

interface MessageProps {
  name: string;
  /** The side of the sender's avatar. */
  side: 'left' | 'right';
  /** Colour of the bubble. */
  color: number;
}

/** A chat message: avatar, name, and a bubble that grows away from the avatar. */
export const Message = ({ name, side, color }: MessageProps) => {
  const isLeft = side === 'left';
  const x = (isLeft ? -1 : 1) * (ROW / 2 - FACE - 14);
  const anchor: [number, number] = [isLeft ? 0 : 1, 1];
  return (
    <node name={name} size={[ROW, 0]} top={0} hidden>
      <PlayerFace size={[FACE, FACE]} x={(isLeft ? -1 : 1) * (ROW / 2 - FACE / 2)} y={-FACE / 2} />
      <node name="nd_name" x={x} y={-14}>
        <Label name="lb_name" size={22} tone="soft" align={side} />
      </node>
      <Box name="nd_txt" frame="ui/sheet" size={[160, 64]} {...{ x, color, anchor }} y={-34}>
        <Label name="lb_text" size={27} lineHeight={36} tone="brown" align="left" anchor={[0.5, 0.5]} />
      </Box>
      <node name="nd_emoji" size={[120, 120]} {...{ x, anchor }} y={-34} hidden>
        <Img name="icon_emoji" size={[110, 110]} x={isLeft ? 60 : -60} y={-60} />
      </node>
    </node>
  );
};
