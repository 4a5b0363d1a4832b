/*
 * Lays out a titled board holding a grid of hero items, four to a row, and hands it a team button
 * for the foot row beside the back button.
 */
import { Button, List } from '#prefab/blocks';
import { Board } from './_Board.tsx';
import HeroItem from './PrefabUI_HeroItem.tsx';

export default (
  <Board
    name="PrefabUI_HeroPanel"
    title="伙伴列表"
    foot={
      <Button name="btn_team" kind="gold" icon="crossed-swords" text="上阵管理" badge="red_team" size={[300, 96]} />
    }
  >
    <List name="list" columns={4} gap={[10, 14]} padding={[18, 0, 20, 0]} top={44} bottom={24} left={14} right={14}>
      {HeroItem}
    </List>
  </Board>
);
