import { Box, type FlowProps, Grid, Img, Label, Row } from '#prefab/blocks';
import type { NodeProps } from '#prefab/node';
import { AttributeLine } from '../../tips/_AttributeLine.tsx';

/** Five places, of which code lights as many as there are stars. */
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

/** The first of as many attributes as there are, two side by side. */
export const Attributes = ({ width = 292, ...rest }: NodeProps) => (
  <Grid name="nd_attrs" columns={2} gap={[12, 8]} size={[2 * width + 12, 112]} {...rest} live>
    <AttributeLine name="attr" size={[width, 52]} />
  </Grid>
);

/** The skill of a fashion, or its bullet: `node.get(FashionSkillComponent).show({ id, quality, isBullet })`. */
export const SkillIcon = ({ side = 92, ...rest }: NodeProps & { side?: number }) => (
  <node size={[side, side]} {...rest} components={{ FashionSkillComponent: {} }}>
    <node name="btn_skill" size={[side, side]} components={{ Button: {} }}>
      <Img name="icon_skillBg" frame="bulletQuality_3" size={[side, side]} />
      <Img name="icon_skill" size={[side * 0.9, side * 0.9]} />
    </node>
  </node>
);

/** The bullet that comes with a fashion. */
export const Bullet = (props: NodeProps) => (
  <Box name="nd_bullet" frame="ui/inset" size={[596, 124]} {...props}>
    <SkillIcon name="fashionBullet" left={20} />
    <Label name="lb_bulletName" size={30} tone="brown" align="left" left={132} width={300} top={24} />
    <Label text="专属子弹" size={24} tone="soft" align="left" left={132} bottom={24} />
    <Label name="lb_bulletLv" size={30} tone="orange" align="right" right={26} width={120} />
  </Box>
);
