/*
 * Lays out a strip of banners that turns page by page, with a row of dots beneath it. The list is
 * given a single page node, which holds both kinds of banner at the same spot, so they cover each
 * other unless one is hidden. The dot row is likewise given a single dot.
 */
import { Badge, type EntryProps, Img, Label, List, Row } from '#prefab/blocks';

/**
 * Banner, list and page node share this size, so one page fills the view exactly. The root adds 16
 * to the height for the dots: 118 + 16 = 134.
 */
const PAGE: [width: number, height: number] = [178, 118];

/** One page of the carousel: a banner that opens its activity when tapped. */
const Banner = ({ name, children }: { name: string; children: EntryProps['children'] }) => (
  <Img name={name} frame={`scene/banner/${name}`} size={PAGE} components={{ [name]: {}, Button: { pressScale: 0.96 } }}>
    {children}
    <Badge name="red" right={0} top={0} hidden />
  </Img>
);

/** An auto-advancing carousel of the new-player programme and the big activities. */
export default (
  <node name="nd_bigActivitys" size={[PAGE[0], PAGE[1] + 16]} components={{ ActivityGroupComponent: {} }}>
    <List name="sc" size={PAGE} top={0} horizontal components={{ List: { paged: true } }}>
      <node name="page" size={PAGE}>
        <Banner name="NewPlayerActivityEntrance">
          <Img frame="systemIcon_19" size={[76, 76]} y={14} />
          <Label text="新手庆典" size={28} bottom={8} />
        </Banner>
        <Banner name="ActivityEntrance">
          <Img name="icon" size={[84, 84]} y={14} />
          <Img name="img_name" size={[150, 44]} bottom={4} />
        </Banner>
      </node>
    </List>
    <Row name="nd_points" gap={8} size={[PAGE[0], 14]} bottom={-2} live>
      <node name="nd_point" size={[12, 12]}>
        <Img frame="ui/round" size={[12, 12]} color={0x453a6e} />
        <Img name="sellected" frame="ui/round" size={[14, 14]} />
      </node>
    </Row>
  </node>
);
