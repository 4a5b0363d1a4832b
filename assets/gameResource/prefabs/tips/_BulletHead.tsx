/*
 * Builds the top part that the bullet sheets share. Props from the caller are spread last, so they
 * can replace the size or position, and children such as a number label are added after the tags.
 */
import { Img, Label, Row, Tag } from '#prefab/blocks';
import type { NodeProps } from '#prefab/node';

/**
 * The first value ends the tag's node name, so 'Ice' gives `nd_flagIce`; the text and the tag's
 * kind follow. Tags start hidden. The row of 370 has room for four of them: 4 x 84 + 3 x 10 = 366.
 */
const FLAGS = [
  ['Ice', '冰系', 'blue'],
  ['Fire', '火系', 'red'],
  ['Lightning', '雷系', 'purple'],
  ['Wind', '风系', 'green'],
  ['Physics', '物理', 'gold'],
] as const;

/** The header of a bullet tip: picture, name and elements. */
export const BulletHead = ({ children, ...rest }: NodeProps) => (
  <node name="nd_top" size={[560, 150]} top={46} {...rest}>
    <Img name="icon_quality" size={[140, 140]} left={10} />
    <Img name="icon" size={[104, 104]} left={28} />
    <Label name="lb_name" size={36} tone="brown" align="left" left={176} right={10} top={4} />
    <Row name="nd_flags" gap={10} size={[370, 60]} left={176} bottom={0} justify="start" live>
      {FLAGS.map(([flag, text, kind]) => (
        <Tag name={`nd_flag${flag}`} text={text} kind={kind} font={24} angle={0} size={[84, 54]} hidden />
      ))}
    </Row>
    {children}
  </node>
);
