import { Img, Label, Row } from '#prefab/blocks';
import type { NodeProps } from '#prefab/node';

const BLINK = { AlphaAnimComp2D: { startAlpha: 0.25, speed: 1.3 } };

/**
 * A bonus's level as up to three stars; a super bonus has one special star. With `blinks`, the star that picking the
 * bonus would add blinks.
 */
export function Stars({ blinks, side = 30, ...rest }: NodeProps & { blinks?: boolean; side?: number }) {
  const blink = blinks ? BLINK : undefined;
  return (
    <Row name="nd_stars" gap={2} {...rest} live>
      {[1, 2, 3].map((slot) => (
        <node name={`nd_star${slot}`} size={[side, side]}>
          <Img frame="star" size={[side, side]} color={0x3a2a1a} opacity={70} />
          <Img name="img_normal" frame="star" size={[side, side]} components={blink} />
          <Img name="img_super" frame="glowing-star" size={[side * 1.25, side * 1.25]} components={blink} />
        </node>
      ))}
    </Row>
  );
}

/** A small portrait of the hero whose bullet effect the bonus grants. */
export function SourceHero({ side = 100, ...rest }: NodeProps & { side?: number }) {
  return (
    <node name="nd_heroShow" {...rest} hidden>
      <Img name="icon_heroQualityBack" size={[side * 0.5, side * 0.5]} x={side * 0.32} y={-side * 0.26} />
      <Img name="icon_heroBg" size={[side * 0.48, side * 0.48]} x={side * 0.32} y={-side * 0.26} />
      <Img name="icon_hero" size={[side * 0.46, side * 0.46]} x={side * 0.32} y={-side * 0.24} />
    </node>
  );
}

/** A list cell for a bonus already picked. */
export function TakenBonus({ name, component = name }: { name: string; component?: string }) {
  return (
    <node name={name} size={[120, 150]} components={{ [component]: {}, Button: {} }}>
      <Img name="icon_back" size={[104, 104]} top={2} />
      <Img name="icon" size={[78, 78]} top={14} />
      <Stars bottom={8} side={28} />
      <SourceHero side={104} y={20} />
      <Label name="lb_heroName" size={20} width={118} bottom={8} />
    </node>
  );
}
