/*
 * Supplies the reward row, the duration row and the common area size to the exploration settings
 * panels, which choose the vertical position through `top`.
 */
import { Img, ItemIcon, Label, Row } from '#prefab/blocks';

/**
 * Label, three icons and three gaps take 140 + 276 + 42 = 458 of the row's 610.
 */
const ICON: [width: number, height: number] = [92, 92];

/** The expected rewards of an exploration: two kinds of items, and equipment. */
export const RewardPreview = ({ top }: { top: number }) => (
  <Row gap={14} size={[610, 100]} top={top} justify="start">
    <Label text="奖励预览:" size={27} tone="brown" width={140} align="left" />
    <ItemIcon name="reward_1" framed tip size={ICON} />
    <ItemIcon name="reward_2" framed tip size={ICON} />
    <node size={ICON}>
      <Img frame="itemQuality_2" sliced size={ICON} />
      <Img name="icon_equip" frame="explore_random_equip_weapon" size={[72, 72]} />
    </node>
  </Row>
);

/** The duration of an exploration. */
export const Duration = ({ top }: { top: number }) => (
  <Row gap={10} size={[300, 48]} left={20} top={top} justify="start">
    <Label text="预计耗时:" size={27} tone="brown" width={130} align="left" />
    <Label name="lb_time" text="00:05:00" size={28} tone="brown" width={140} align="left" />
  </Row>
);

/**
 * The create panel reserves an area of this size for the settings, so changing it moves the limits
 * of both settings panels and that window together.
 */
export const CONTENT: [width: number, height: number] = [650, 470];
