import { Badge, Bar, Box, Img, Label, Tag } from '#prefab/blocks';
import { CARD, HeroCard } from './_HeroCard.tsx';

const BAR: [number, number] = [112, 24];

export default (
  <HeroCard name="PrefabUI_HeroItem" components={{ PrefabUI_HeroItem: {} }}>
    <node name="level" size={CARD}>
      <Bar name="pb_part" kind="green" size={BAR} progress={0.5} left={38} bottom={20} hidden />
      <Bar name="pb_part2" kind="blue" size={BAR} progress={0.5} left={38} bottom={20} />
      <Label name="lb_partNum" size={18} x={15} y={-75} width={104} />
      <Img frame="ui/round/night" size={[46, 50]} left={1} bottom={8} />
      <Label name="lb_lv" size={22} width={40} x={-55} y={-73} />
    </node>
    <Box name="nd_lock" frame="ui/pill" size={[130, 38]} bottom={18} hidden>
      <Label text="未获得" size={22} />
    </Box>
    <Tag name="img_new" text="新" font={24} size={[50, 46]} right={-6} top={-8} hidden />
    <Badge
      right={-4}
      top={-6}
      hidden
      components={{ ClipAnimation: { clips: ['clip:clips/pulse'], playOnLoad: true } }}
    />
  </HeroCard>
);
