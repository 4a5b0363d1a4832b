/*
 * Builds the pause window: the list of bonuses in four columns, with the buttons to give up or
 * continue below it.
 */
import { Button, Label, List, Window } from '#prefab/blocks';
import Item from './PrefabUI_Pausel_BonusItem.tsx';

/**
 * The list ends 170 above the bottom edge. The buttons reach up to 42 + 100 = 142, which leaves 28
 * between them.
 */
export default (
  <Window name="PrefabUI_PausePanel" title="暂停" size={[650, 820]} layer="PopLayer" modal>
    <Label name="lb_jclb" text="加成列表" size={32} tone="brown" top={74} />
    <List
      name="listBuff"
      frame="ui/inset"
      columns={4}
      gap={[16, 12]}
      padding={18}
      left={36}
      right={36}
      top={130}
      bottom={170}
    >
      {Item}
    </List>
    <Button
      name="btn_giveUpNormal"
      kind="red"
      text="返回营地"
      label="lb_giveUp"
      size={[250, 100]}
      left={50}
      bottom={42}
    />
    <Button name="btn_continueNormal" kind="gold" text="继续游戏" size={[250, 100]} right={50} bottom={42} />
  </Window>
);
