import { Label, List } from '#prefab/blocks';
import { Sheet } from '../../tips/_Sheet.tsx';
import Item from './PrefabUI_BeStrongerItem.tsx';

/** Shown after a lost battle: the features that make the next one easier. */
export default (
  <Sheet name="PrefabUI_BeStronger" show="QueueShow" title="我要变强" size={[660, 720]}>
    <Label name="beStrongerTip" text="系统推荐提升战斗力方式" size={26} tone="soft" top={70} />
    <List name="sc_beStronger" gap={14} size={[600, 550]} top={122}>
      {Item}
    </List>
  </Sheet>
);
