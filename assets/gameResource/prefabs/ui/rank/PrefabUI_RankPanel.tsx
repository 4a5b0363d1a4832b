/*
 * Draws a podium for ranks 1 to 3, a list that takes RankItem as its item, and a fixed row for the
 * player, built from the same BoardRow as a base. The four podium backgrounds lie on top of one
 * another with only the first visible, in step with the four tabs at the bottom. The window's
 * component name differs from the prefab name, so it is given separately.
 */
import { Box, Entry, Img, Label, List, PlayerFace, Tabs, Tag, Window } from '#prefab/blocks';
import { BoardRow, ROW, Scores } from './_BoardRow.tsx';
import RankItem from './PrefabUI_RankItem.tsx';

/**
 * The height also enters the face position in Winner.
 */
const STAGE: [width: number, height: number] = [636, 372];
/** Colour of each board's podium. */
const STAGES = ['gold', 'green', 'blue', 'purple'];
/** Distance of ranks 2 and 3 from the centre. */
const RUNNER_UP_X = 206;
/**
 * Room below the pedestals for the name and the scores.
 */
const FOOT = 104;
/**
 * Side of the square face. Its half also places the crown above it.
 */
const FACE = 92;

/** One of the top three, on a pedestal. */
const Winner = ({ rank, x }: { rank: number; x: number }) => {
  // Pedestal height falls with the rank: 104 for rank 1, 88 for rank 2 and 72 for rank 3.
  const base = (150 - rank * 20) * 0.8;
  // Starts at the pedestal's top edge, sinks the face 24 units into it, adds half a face to get
  // its centre, then subtracts half the stage because y counts from the middle. Rank 1 gives 104 +
  // 104 - 24 + 46 - 186 = 44, rank 2 gives 28 and rank 3 gives 12.
  const face = FOOT + base - 24 + FACE / 2 - STAGE[1] / 2;
  return (
    <node name={`topItem${rank}`} size={[200, STAGE[1]]} x={x}>
      <Img frame={`wuhui_rankDiZuo_${rank}`} size={[168, base]} bottom={FOOT} />
      <node name="nd_winner" size={[FACE, FACE]} y={face}>
        <PlayerFace size={[FACE, FACE]} />
        <Img name="icon_crown" frame={`wuhui_rankIocn1_${rank}`} size={[58, 58]} y={FACE / 2 + 16} />
        <Tag name="nd_me" text="我" font={22} kind="red" size={[52, 42]} x={48} y={34} />
      </node>
      <Label name="lb_name" text="虚位以待" size={24} width={196} bottom={76} />
      <Scores width={196} tone="white" bottom={17} />
    </node>
  );
};

/** A leaderboard: the podium, the list below it, and the player's own rank at the bottom. */
export default (
  <Window
    name="PrefabUI_RankPanel"
    component="PrefabUI_RankPanels"
    title="试炼塔排行榜"
    size={[700, 1130]}
    top={225}
    bottom={270}
    short={[125, 209]}
  >
    <Entry name="btn_reward" icon="wrapped-gift" iconSize={84} text="榜单奖励" badge="red_reward" left={4} top={-58} />
    <Box size={STAGE} top={70} clip>
      {STAGES.map((colour, i) => (
        <Box name={`bg_${i + 1}`} frame={`ui/dark/${colour}`} size={STAGE} hidden={i > 0} />
      ))}
      <Img frame="ui/rays" size={[560, 560]} y={40} opacity={46} components={{ RotaComp2D: { speed: 8 } }} />
      <Winner rank={2} x={-RUNNER_UP_X} />
      <Winner rank={3} x={RUNNER_UP_X} />
      <Winner rank={1} x={0} />
    </Box>
    <node size={[ROW[0], 40]} top={448}>
      <Label name="lb_headRank" text="排名" size={23} tone="soft" x={-266} />
      <Label name="lb_headPlayer" text="玩家" size={23} tone="soft" align="left" left={192} />
      <Label name="lb_headScore" text="试炼塔" size={23} tone="soft" right={16} width={200} />
    </node>
    <List name="list" left={32} right={32} top={490} bottom={148} gap={8} padding={[2, 0, 8, 0]}>
      {RankItem}
    </List>
    <Label name="lb_empty" text="虚位以待!" size={29} tone="soft" bottom={250} hidden />
    <BoardRow name="nd_own" bottom={34}>
      <Label name="lb_none" text="未上榜" size={24} tone="brown" x={-266} width={92} />
      <Img name="icon_medal" size={[62, 62]} x={-266} />
    </BoardRow>
    <Tabs name="nd_tabs" tabs={['战力榜', '章节榜', '试炼榜', '段位榜']} tabSize={[164, 92]} bottom={-122} live />
  </Window>
);
