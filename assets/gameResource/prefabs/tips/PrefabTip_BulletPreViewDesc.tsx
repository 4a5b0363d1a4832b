import { Box, Img, Label, Rich, Row, Tag } from '#prefab/blocks';
import { Sheet } from './_Sheet.tsx';

const FLAGS = [
  ['Ice', '冰系', 'blue'],
  ['Fire', '火系', 'red'],
  ['Lightning', '雷系', 'purple'],
  ['Wind', '风系', 'green'],
  ['Physics', '物理', 'gold'],
] as const;

export default (
  <Sheet name="PrefabTip_BulletPreViewDesc" size={[620, 400]}>
    <node name="nd_top" size={[560, 150]} top={46}>
      <Img name="icon_quality" size={[140, 140]} left={10} />
      <Img name="icon" size={[104, 104]} left={28} />
      <Label name="lb_name" size={36} tone="brown" align="left" left={176} right={10} top={16} />
      <Row name="nd_flags" gap={10} size={[370, 60]} left={176} bottom={8} justify="start" live>
        {FLAGS.map(([flag, text, kind]) => (
          <Tag name={`nd_flag${flag}`} text={text} kind={kind} font={24} angle={0} size={[84, 54]} hidden />
        ))}
      </Row>
    </node>
    <node name="nd_items" size={[560, 136]} bottom={40}>
      <Box name="item2" frame="ui/inset" size={[560, 136]}>
        <Rich name="rt_desc_normal" size={26} width={510} lineHeight={40} align="center" />
      </Box>
    </node>
  </Sheet>
);
