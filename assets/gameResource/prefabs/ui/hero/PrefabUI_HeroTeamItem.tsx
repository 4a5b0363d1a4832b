/*
 * Adds a score row to the shared hero card, which merges the component given here with its own
 * Button.
 */
import { Img, Label, Row } from '#prefab/blocks';
import { HeroCard } from './_HeroCard.tsx';

export default (
  <HeroCard name="PrefabUI_HeroTeamItem" components={{ PrefabUI_HeroTeamItem: {} }}>
    <Row gap={4} size={[150, 36]} bottom={16}>
      <Img frame="flexed-biceps" size={[32, 32]} />
      <Label name="lb_score" text="0" size={24} width={100} />
    </Row>
  </HeroCard>
);
