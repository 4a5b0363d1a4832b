import { Rich, Window } from '#prefab/blocks';
import { DemoFrame } from './_Demo.tsx';
import { HeroDemo } from './_HeroDemo.tsx';

const FIRE = '<color=#e98328>火系伤害</color>';

/** The skill preview of a partner that the player does not own yet. */
export default (
  <Window name="PrefabUI_HeroPreView" title="技能预览" size={[670, 960]} layer="PopLayer" close="btn_back">
    <DemoFrame>
      <HeroDemo y={-20} />
    </DemoFrame>
    <Rich text={`爆炸兔：对敌人最密集区域投下一颗兔子炸弹，造成范围 ${FIRE}，`} size={27} width={590} bottom={108} />
    <Rich text="50级觉醒火焰地带效果，持续对敌人造成伤害。" size={27} width={590} bottom={52} />
  </Window>
);
