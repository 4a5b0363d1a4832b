/*
 * Supplies the building blocks that the fashion screens share: stars, the figure, attributes,
 * skill icons, powers, the skill text and the sky. The blocks take their position from the caller
 * through the spread props. Where the spread comes after a default name or size, the caller can
 * replace it; what follows the spread, such as the component of SkillIcon, stays fixed. Sizes are
 * computed from the side or width, for example 5 * 40 + 4 * 2 = 208 for a default row of stars.
 */
import { BEYOND_EDGE, Box, type FlowProps, Grid, Img, Label, Rich, Row } from '#prefab/blocks';
import type { NodeProps } from '#prefab/node';
import { AttributeLine } from '../../tips/_AttributeLine.tsx';

/** Five stars; `drawStars` lights the earned ones. */
export const Stars = ({ side = 40, ...rest }: FlowProps & { side?: number }) => (
  <Row name="starList" gap={2} size={[5 * side + 8, side]} {...rest}>
    {[1, 2, 3, 4, 5].map(() => (
      <node name="nd_star" size={[side, side]}>
        <Img name="img_star0" frame="hero_star_1" size={[side, side]} color={0x2a2244} opacity={120} />
        <Img name="img_star1" frame="hero_star_1" size={[side, side]} />
      </node>
    ))}
  </Row>
);

/** The hero in the fashion. */
export const Figure = (props: NodeProps) => (
  <node name="nd_figure" size={[420, 360]} {...props}>
    <Img frame="heroQualityDizuo_3" size={[350, 146]} y={-136} />
    <node name="spine_role" y={-140} scale={0.9} components={{ SpineDelegateComponent: {} }} />
  </node>
);

/** A two-column grid with the template of an attribute line, which the code copies. */
export const Attributes = ({ width = 292, ...rest }: NodeProps) => (
  <Grid name="nd_attrs" columns={2} gap={[12, 8]} size={[2 * width + 12, 112]} {...rest} live>
    <AttributeLine name="attr" size={[width, 52]} />
  </Grid>
);

/** The icon of a fashion's skill or bullet, drawn by `FashionSkillComponent.show`. */
export const SkillIcon = ({ side = 92, ...rest }: NodeProps & { side?: number }) => (
  <node size={[side, side]} {...rest} components={{ FashionSkillComponent: {} }}>
    <node name="btn_skill" size={[side, side]} components={{ Button: {} }}>
      <Img name="icon_skillBg" frame="bulletQuality_3" size={[side, side]} />
      <Img name="icon_skill" size={[side * 0.9, side * 0.9]} />
    </node>
  </node>
);

/**
 * One half of Powers. The icon spans 14 to 106 and the texts start at 118, whatever the width,
 * while the level keeps to the right edge. The fashion panel lays its lock masks over these
 * positions by number, so moving the icon here means moving them too.
 */
const Power = ({ of, text, width }: { of: 'Skill' | 'Bullet'; text: string; width: number }) => {
  // The prefix for the three labels: "Skill" gives lb_skillName, lb_skillState and lb_skillLv. The
  // icon's name keeps the capital instead, as in fashionSkill.
  const name = of === 'Skill' ? 'lb_skill' : 'lb_bullet';
  return (
    <Box frame="ui/inset" size={[width, 124]}>
      <SkillIcon name={`fashion${of}`} left={14} />
      <Label name={`${name}Name`} size={28} tone="brown" align="left" left={118} right={10} top={24} />
      <Label name={`${name}State`} text={text} size={22} tone="soft" align="left" left={118} width={110} bottom={26} />
      <Label name={`${name}Lv`} size={26} tone="orange" align="right" right={16} width={66} bottom={24} />
    </Box>
  );
};

/** The skill and the bullet that come with a fashion. */
export const Powers = ({ width = 292, ...rest }: NodeProps & { width?: number }) => (
  <Row name="nd_powers" gap={12} size={[2 * width + 12, 124]} {...rest}>
    <Power of="Skill" text="连携技能" width={width} />
    <Power of="Bullet" text="专属子弹" width={width} />
  </Row>
);

/** The skill's description, in at most three lines. */
export const SkillText = (props: NodeProps) => (
  <node name="nd_skillText" size={[584, 104]} {...props}>
    <Rich name="rt_skillDesc" size={24} width={584} lineHeight={34} />
  </node>
);

/**
 * Sky overrides the top with a negative inset to reach past the upper edge. Its lower layers
 * depend on the card: for 764 the ground rises to 824 and the hills start at 784, so they overlap
 * by 40 and no seam shows. The ground comes after the hills to cover their foot.
 */
const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };

/** The background of the figure, above a card of height `card`. */
export const Sky = ({ card }: { card: number }) => (
  <node name="nd_bg" {...WHOLE} top={-BEYOND_EDGE} components={{ Mask: {} }}>
    <Img frame="scene/5/sky" {...WHOLE} />
    <node name="nd_lights" y={250} components={{ LightLinesComp2D: { line: 'node:./img_lightLine' } }}>
      <Img name="img_lightLine" frame="ui/spark" size={[760, 60]} hidden />
    </node>
    <Img frame="scene/1/cloud" x={-250} y={440} size={[240, 152]} components={{ DriftComp2D: { reach: 200 } }} />
    <Img frame="scene/1/cloud" x={240} y={510} size={[180, 114]} components={{ DriftComp2D: { reach: -100 } }} />
    <Img frame="scene/5/hills" left={-40} right={-40} bottom={card + 20} height={120} />
    <Img frame="scene/5/ground" left={0} right={0} bottom={0} height={card + 60} />
  </node>
);
