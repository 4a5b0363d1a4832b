/*
 * Stacks the chapter's title, a level line, a card for the boss and a horizontal list of ordinary
 * enemies on one sheet. The vertical offsets depend on each other: the card ends at 112 + 206 =
 * 318, the heading follows at 342 and the list at 386. The title and the button have negative
 * offsets, so they stick out over the edges of the sheet.
 */
import { Box, Button, Card, Img, Label, List, Tag, Title } from '#prefab/blocks';
import { Sheet } from '../../tips/_Sheet.tsx';

/**
 * The cell of the enemy list. Its height of 108 is what the list has left, 120 less a padding of 6
 * on either side. The picture has no frame here, so it stays empty until one is assigned.
 */
const Enemy = (
  <Box
    name="PrefabUI_StageEnemyItem"
    frame="ui/slot/blue"
    size={[108, 108]}
    components={{ PrefabUI_StageEnemyItem: {}, Button: {} }}
  >
    <Img name="icon_enemy" size={[88, 88]} />
  </Box>
);

/** The preview of a chapter on the map: its enemies, and the button that goes there. */
export default (
  <Sheet name="PrefabUI_StageEnemy" size={[640, 600]}>
    <Title label="lb_stageNames" top={-50} size={[460, 100]} />
    <Label name="lb_maxLevel" size={27} tone="soft" top={66} />
    <Card name="bossIcon" quality="red" size={[572, 206]} top={112}>
      <Box frame="ui/slot/red" size={[160, 160]} left={22} top={20}>
        <Img name="icon_boss" size={[140, 140]} />
      </Box>
      <Tag name="lb_shouling" text="首领" font={25} left={8} top={-4} angle={-8} />
      <Label name="lb_bossName" size={32} tone="brown" align="left" left={206} top={26} />
      <Label
        name="lb_bossDesc"
        size={24}
        tone="soft"
        align="left"
        wrap
        anchor={[0.5, 1]}
        left={206}
        right={20}
        top={74}
      />
    </Card>
    <Label name="lb_ptgw" text="普通怪物" size={28} tone="brown" align="left" left={40} top={342} />
    <List name="sc" horizontal gap={14} padding={[6, 6, 6, 6]} left={34} right={34} top={386} height={120}>
      {Enemy}
    </List>
    <Button name="btn_go" kind="gold" text="前往" size={[250, 96]} bottom={-34} />
  </Sheet>
);
