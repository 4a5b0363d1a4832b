/*
 * Shows a hero's animated figure on the stage, with the name, a wrapped text and a row of skill
 * icons below.
 */
import { Label, Row, SkillIcon } from '#prefab/blocks';
import { DeveloperTools } from './_DeveloperTools.tsx';
import { Stage } from './_Figure.tsx';
import { Sheet } from './_Sheet.tsx';

/**
 * The icons are named `HeroSkillIcon0` to `HeroSkillIcon3`. Four of 118 with gaps of 26 take 550
 * of the row's 600.
 */
export default (
  <Sheet name="PrefabTip_HeroDetail" size={[640, 830]}>
    <Stage y={190}>
      <node name="spine" y={-140} components={{ SpineDelegateComponent: {} }} />
    </Stage>
    <Label name="lb_name" size={38} tone="brown" y={-54} width={580} />
    <Label name="lb_inst" size={27} tone="brown" y={-124} width={560} lineHeight={38} wrap />
    <Row name="nd_skills" gap={26} size={[600, 130]} bottom={76} live>
      {[0, 1, 2, 3].map((i) => (
        <SkillIcon name={`HeroSkillIcon${i}`} size={[118, 118]} />
      ))}
    </Row>
    <DeveloperTools top={-110} />
  </Sheet>
);
