import { List } from '#prefab/blocks';
import { Sheet } from '../../tips/_Sheet.tsx';
import RuleItem from './PrefabUI_WuhuiRuleItem.tsx';

/** The rules of the ball's draw, and the prizes of each floor. */
export default (
  <Sheet name="PrefabUI_WuhuiRulePanel" title="规则说明" size={[690, 1100]}>
    <List name="sc" gap={12} padding={[10, 0, 20, 0]} top={70} bottom={26} left={20} right={20}>
      {RuleItem}
    </List>
  </Sheet>
);
