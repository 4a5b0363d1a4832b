/*
 * Extends the shared beast card with a pill that starts hidden, the level and shards, and two
 * badges, the second under its own name.
 */
import { Box, Label } from '#prefab/blocks';
import { CardBadge, LevelAndShards } from '../hero/_HeroCard.tsx';
import { BeastCard } from './_BeastCard.tsx';

export default (
  <BeastCard name="PrefabUI_MythicalBeastItem" components={{ PrefabUI_MythicalBeastItem: {} }}>
    <Box name="nd_equiped" frame="ui/pill" size={[100, 34]} y={-44} color={0x8dff8a} hidden>
      <Label text="已上阵" size={20} tone="mint" />
    </Box>
    <LevelAndShards />
    <CardBadge />
    <CardBadge name="red_hecheng" />
  </BeastCard>
);
