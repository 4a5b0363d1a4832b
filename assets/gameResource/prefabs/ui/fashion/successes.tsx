/*
 * Builds the two success screens, for a star upgrade and for an unlock, from one component. The
 * figure, rays and ribbon go around the sheet, while attributes, powers and the skill text go
 * inside it.
 */
import { Label, Rays, Ribbon } from '#prefab/blocks';
import type { Children } from '#prefab/node';
import { Sheet } from '../../tips/_Sheet.tsx';
import { Attributes, Figure, Powers, SkillText, Stars } from './_Fashion.tsx';

interface SuccessProps {
  name: string;
  text: string;
  /**
   * Powers and the skill text hang from the bottom edge and the attributes from the top, so a
   * larger value widens the space between them. The unlock screen uses that for its extra caption.
   */
  height: number;
  /**
   * Goes above the attribute heading, so it has to end before 74; the stars end at 16 + 48 = 64.
   */
  children?: Children;
}

/**
 * Subtracting half the height keeps the sheet's top edge at -30 for both sizes: 512 gives a centre
 * of -286 and 540 gives -300.
 */
const Success = ({ name, text, height, children }: SuccessProps) => (
  <Sheet
    name={name}
    size={[660, height]}
    y={-30 - height / 2}
    around={
      <>
        <Rays size={[1100, 1100]} y={210} opacity={130} speed={14} />
        <Ribbon kind="gold" text={text} font={50} size={[520, 100]} y={540} />
        <Figure y={190} scale={1.25} />
        <node name="spine_success" y={190} scale={2.4} components={{ Skeleton: { data: 'rig:fx_success' } }} hidden />
      </>
    }
  >
    {children}
    <Label text="属性加成" size={26} tone="soft" top={74} />
    <Attributes top={116} width={290} />
    <Powers bottom={142} />
    <SkillText bottom={26} />
  </Sheet>
);

export default (
  <>
    <Success name="PrefabUI_FashionStarLevelUpSuccess" text="升星成功" height={512}>
      <Stars side={48} top={16} />
    </Success>
    <Success name="PrefabUI_FashionUnlockSuccessPanel" text="解锁成功" height={540}>
      <Label name="lb_fashionName" size={34} tone="brown" top={20} width={500} />
      <Label text="解锁技能" size={26} tone="soft" bottom={271} />
    </Success>
  </>
);
