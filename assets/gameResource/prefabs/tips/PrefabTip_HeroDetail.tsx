import { Label, Row, SkillIcon } from '#prefab/blocks';
import { DeveloperTools } from './_DeveloperTools.tsx';
import { Stage } from './_Figure.tsx';
import { Sheet } from './_Sheet.tsx';

export default (
  <Sheet name="PrefabTip_HeroDetail" size={[660, 980]}>
    <Stage y={245}>
      <node name="spine" y={-140} components={{ SpineDelegateComponent: {} }} />
    </Stage>
    <Label name="lb_name" size={38} tone="gold" y={0} width={600} />
    <Label name="lb_inst" size={26} tone="brown" y={-96} width={580} lineHeight={38} wrap />
    <Row name="nd_skills" gap={30} size={[620, 130]} y={-262} live>
      {[0, 1, 2, 3].map((i) => (
        <SkillIcon name={`HeroSkillIcon${i}`} size={[118, 118]} />
      ))}
    </Row>
    <DeveloperTools bottom={24} />
  </Sheet>
);
