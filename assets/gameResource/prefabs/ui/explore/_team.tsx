import { Img, Label, Row, Use } from '#prefab/blocks';
import type { NodeProps } from '#prefab/node';
import AddHeroItem from './PrefabUI_ExploreAddHeroItem.tsx';

/** The three slots of a team: "hero_1" to "hero_3". */
export const TeamSlots = (props: NodeProps) => (
  <Row gap={26} size={[460, 132]} {...props}>
    {[1, 2, 3].map((slot) => (
      <Use of={AddHeroItem} name={`hero_${slot}`} />
    ))}
  </Row>
);

/** The power of the chosen heroes, beside the power that the exploration requires. */
export const TeamPower = (props: NodeProps) => (
  <Row gap={4} size={[300, 50]} {...props} live>
    <Img frame="flexed-biceps" size={[40, 40]} />
    <Label name="lb_heroTotalZhanLi" text="0" size={30} />
    <Label name="lb_needZhanLi" text="/0" size={30} />
  </Row>
);
