import { Box, Img, Label } from '#prefab/blocks';
import type { Children } from '#prefab/node';

interface BannersProps {
  /** Its component; that of a banner is called the same with "Item" at the end. */
  name: 'UI_HeroUseSkill' | 'UI_UseFashionSkill';
  /** Places of a banner before it slides in, and after. */
  from: number;
  to: number;
  /** Where the picture stands in it, and on which side of that the name. */
  picture: number;
  side: 1 | -1;
  children: Children;
}

/** The stack of one side, with the banner that all others are copies of. `children`: its picture. */
const Banners = ({ name, from, to, picture, side, children }: BannersProps) => (
  <node name={name} components={{ [name]: { nd_item: 'node:./nd_item' } }}>
    <node name="nd_item" components={{ [`${name}Item`]: { nd_show: 'node:./nd_show', from, to } }} hidden>
      <node name="nd_show">
        <Box name="toux_bg" frame="ui/shade" size={[270, 92]} x={picture + 62 * side} />
        <node name="spine_1" x={picture} components={{ SpineDelegateComponent: { data: 'rig:fx_change' } }} />
        <node x={picture}>{children}</node>
        <Label name="lb_name" size={32} tone="gold" x={picture + 122 * side} width={126} />
        <node
          name="spine_2"
          x={picture + 60 * side}
          scale={0.5}
          components={{ SpineDelegateComponent: { data: 'rig:fx_banner' } }}
        />
      </node>
    </node>
  </node>
);

/** Partners who cast their skills, at the left edge. */
export const HeroSkillBanners = (
  <Banners name="UI_HeroUseSkill" from={-500} to={90} picture={-26} side={1}>
    <Img name="toux_bg01" size={[112, 112]} />
    <Img name="icon_hero" size={[104, 104]} y={6} />
  </Banners>
);

/** Skills of the worn fashion, at the right edge. */
export const FashionSkillBanners = (
  <Banners name="UI_UseFashionSkill" from={200} to={-70} picture={8} side={-1}>
    <Img name="icon_bg" size={[108, 108]} />
    <Img name="icon_fashion" size={[84, 84]} />
  </Banners>
);
