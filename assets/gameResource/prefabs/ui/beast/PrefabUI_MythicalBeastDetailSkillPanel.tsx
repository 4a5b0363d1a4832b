/*
 * Puts the skill row prefab into a list that fills a titled sheet, inset by 70 at the top.
 */
import { List } from '#prefab/blocks';
import { Sheet } from '../../tips/_Sheet.tsx';
import SkillItem from './PrefabUI_MythicalBeastDetailSkillItem.tsx';

export default (
  <Sheet name="PrefabUI_MythicalBeastDetailSkillPanel" title="技能效果" size={[660, 960]}>
    <List name="list" gap={8} padding={[8, 0, 8, 0]} top={70} bottom={30} left={30} right={30}>
      {SkillItem}
    </List>
  </Sheet>
);
