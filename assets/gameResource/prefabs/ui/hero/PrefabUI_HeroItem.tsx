/*
 * Builds the partner list card from the shared hero card, adding level and shards, with the
 * not-owned and new marks hidden at first.
 */
import { Box, Label, Tag } from '#prefab/blocks';
import { CardBadge, HeroCard, LevelAndShards } from './_HeroCard.tsx';

export default (
  <HeroCard name="PrefabUI_HeroItem" components={{ PrefabUI_HeroItem: {} }}>
    <LevelAndShards />
    <Box name="nd_lock" frame="ui/pill" size={[130, 38]} bottom={18} hidden>
      <Label text="未获得" size={22} />
    </Box>
    <Tag name="img_new" text="新" font={24} size={[50, 46]} right={-6} top={-8} hidden />
    <CardBadge />
  </HeroCard>
);
