import { List, Tabs, Window } from '#prefab/blocks';
import RankRewardItem from './PrefabUI_RankRewardItem.tsx';

/** The milestones of each leaderboard with their rewards. */
export default (
  <Window
    name="PrefabUI_RankRewardPanel"
    title="战力榜奖励"
    size={[700, 1020]}
    top={280}
    bottom={325}
    short={[125, 209]}
  >
    <List name="list" left={32} right={32} top={74} bottom={34} gap={6} padding={[2, 0, 8, 0]}>
      {RankRewardItem}
    </List>
    <Tabs name="nd_tabs" tabs={['战力', '章节', '试炼', '段位']} tabSize={[164, 92]} bottom={-122} live />
  </Window>
);
