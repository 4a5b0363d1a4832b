/*
 * Fills the shared result panel with a three-star rating, experience, rewards and a single confirm
 * button.
 */
import { Button, Img, Label, Row } from '#prefab/blocks';
import { Experience, GameOver, Rewards } from './_GameOver.tsx';

/**
 * A dark star lies under a bright one of the same size, so hiding `star2`, for example, leaves
 * `star2N` showing as an unearned star.
 */
const Star = ({ nth, size, y = 0 }: { nth: number; size: number; y?: number }) => (
  <node size={[size, 150]}>
    <Img name={`star${nth}N`} frame="star" size={[size, size]} y={y} color={0x4a4468} />
    <Img name={`star${nth}`} frame="star" size={[size, size]} y={y} />
  </node>
);

export default (
  <GameOver name="PrefabUI_GameOver_DailyClear">
    <Label name="lb_stage" size={40} tone="gold" y={312} />
    <Row name="star" gap={14} size={[500, 150]} y={212}>
      <Star nth={1} size={118} />
      <Star nth={2} size={140} y={14} />
      <Star nth={3} size={118} />
    </Row>
    <Experience y={98} />
    <Rewards y={-166} />
    <Button name="btn_backHome" kind="gold" text="确定" font={44} label="lb_backHome" size={[320, 116]} y={-450} />
  </GameOver>
);
