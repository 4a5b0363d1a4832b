import { Rich, Window } from '#prefab/blocks';
import { BeastDemo } from './_BeastDemo.tsx';
import { DemoFrame } from './_Demo.tsx';

/** The skill preview of a guardian beast that the player does not own yet. */
export default (
  <Window
    name="PrefabUI_BeastPreView"
    component="PrefabUI_BreastPreView"
    title="技能预览"
    size={[670, 900]}
    layer="PopLayer"
    close="btn_back"
  >
    <DemoFrame>
      <BeastDemo y={-20} />
    </DemoFrame>
    <Rich text="对1名敌人造成<color=#e98328>32000%</color>攻击冰系伤害" size={28} width={590} bottom={60} />
  </Window>
);
