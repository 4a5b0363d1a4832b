import { Box, Img, Label } from '#prefab/blocks';
import type { Children } from '#prefab/node';

interface BannersProps {
  /** Name of the stack's component. A banner's component has the same name plus "Item". */
  name: 'UI_HeroUseSkill' | 'UI_UseFashionSkill';
  /** x of a banner before and after it slides in. */
  from: number;
  to: number;
  /** x of the picture in the banner, and the side of the picture that the name is on. */
  picture: number;
  side: 1 | -1;
  children: Children;
}

/** The banner stack of one screen edge, with the template that the code copies. `children` is the picture. */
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

/** Banners at the left edge for partners casting their skills. */
export const HeroSkillBanners = (
  <Banners name="UI_HeroUseSkill" from={-500} to={90} picture={-26} side={1}>
    <Img name="toux_bg01" size={[112, 112]} />
    <Img name="icon_hero" size={[104, 104]} y={6} />
  </Banners>
);

/** Banners at the right edge for fashion skills. */
export const FashionSkillBanners = (
  <Banners name="UI_UseFashionSkill" from={200} to={-70} picture={8} side={-1}>
    <Img name="icon_bg" size={[108, 108]} />
    <Img name="icon_fashion" size={[84, 84]} />
  </Banners>
);
