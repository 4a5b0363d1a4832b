/*
 * Fills the shared gift row with what a chapter pack needs. "nd_able" and "nd_lock" take up the
 * same corner, one for a pack that can be bought and one for a locked pack. Inside "nd_able", the
 * price and the sold-out face also overlap, so one of each pair should be visible.
 */
import { Box, Img, Label, Row, Tag } from '#prefab/blocks';
import { GiftRow } from './_GiftRow.tsx';

/**
 * Shared by the price and the sold-out face. Its height leaves 130 - 84 = 46 above for "lb_times".
 */
const FACE: [number, number] = [188, 84];

/** A gift pack for a cleared chapter. */
export default (
  <GiftRow name="PrefabUI_ShopChapterGiftItem" quality="gold" components={{ PrefabUI_ShopChapterGiftItem: {} }}>
    <node name="nd_able" size={[188, 130]} right={26} bottom={24}>
      <Label name="lb_times" size={20} tone="soft" top={6} width={188} />
      <Box name="nd_price" frame="ui/button/gold" size={FACE} bottom={0}>
        <Row gap={6} size={[176, 70]} y={4} live>
          <Img frame="itemOutLineIcon_2" size={[42, 42]} />
          <Label name="lb_price" size={30} />
        </Row>
      </Box>
      <Box name="nd_sold" frame="ui/button/grey" size={FACE} bottom={0}>
        <Label name="lb_sold" text="已售罄" size={30} y={4} />
      </Box>
    </node>
    <node name="nd_lock" size={[188, 130]} right={26} bottom={24}>
      <Img frame="ui/lock" size={[56, 56]} y={26} />
      <Label name="lb_lockDesc" size={20} tone="soft" y={-30} width={188} />
    </node>
    <Tag name="zhekou" label="lb_zheNum" text="2折" left={344} top={-12} />
    <Tag name="img_new" kind="green" text="新" left={206} top={4} hidden />
  </GiftRow>
);
