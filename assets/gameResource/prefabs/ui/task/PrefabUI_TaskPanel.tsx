/*
 * Builds one window for two kinds of tasks. The title, board background and points icon exist
 * twice in the same place with the weekly copy hidden, so a switch swaps visibility and moves
 * nothing. The chests follow the same scheme through the looks handed to PointChests, and the list
 * takes TaskItem as its row.
 */
import { Box, Img, Label, List, Tabs, Title, Window } from '#prefab/blocks';
import { PointChests } from './_PointChests.tsx';
import TaskItem from './PrefabUI_TaskItem.tsx';

/**
 * Shared by the wrapper and both backgrounds, so they cover each other exactly. The last chest
 * ends at 528 + 92 = 620, inside the 636.
 */
const BOARD: [width: number, height: number] = [636, 196];
/**
 * Order matters: PointChests shows the first entry and hides the rest, so the daily look must stay
 * first to match the title, background and icon that start visible.
 */
const LOOKS = [
  { name: 'daily_box', closed: 'game/item/box', open: 'game/item/boxOpen' },
  { name: 'weekly_box', closed: 'game/item/bonus', open: 'game/item/bonusOpen' },
];

/** The daily and weekly tasks, and the chests that their points unlock. */
export default (
  <Window
    name="PrefabUI_TaskPanel"
    show="QueueShow"
    size={[700, 1000]}
    top={290}
    bottom={335}
    short={[125, 209]}
    close="btn_back"
  >
    <Title name="img_title1" text="日常任务" top={-46} />
    <Title name="img_title2" text="周常任务" top={-46} hidden />
    <node size={BOARD} top={72}>
      <Box name="bg_1" frame="ui/card/gold" size={BOARD} />
      <Box name="bg_2" frame="ui/card/purple" size={BOARD} hidden />
      <node size={[84, 84]} left={18} top={26}>
        <Img name="icon_daily" frame="itemIcon_110001" size={[84, 84]} />
        <Img name="icon_weekly" frame="itemIcon_110002" size={[84, 84]} hidden />
      </node>
      <Label name="lb_totalPoint" size={36} x={-258} bottom={24} width={96} />
      <PointChests looks={LOOKS} />
    </node>
    <Label name="lb_tip" size={23} tone="soft" top={280} width={600} />
    <List name="list" left={28} right={28} top={316} bottom={30} gap={6} padding={[4, 0, 16, 0]}>
      {TaskItem}
    </List>
    <Tabs name="nd_tabs" tabs={['日常任务', '周常任务']} tabSize={[230, 96]} bottom={-126} />
  </Window>
);
