/*
 * Builds the card of one shop item on top of GoodsCard, which supplies the name, item picture and
 * purchase limit. Its own nodes are alternatives or extras laid over that base. Each starts hidden
 * apart from the nd_price wrapper, so a fresh card shows no price until code reveals one. The
 * price faces lie on the same spot and share the size FACE, so revealing two would stack them.
 */
import { Box, Img, Label, Row, Tag } from '#prefab/blocks';
import { FACE, GoodsCard, Price, SoldOut } from './_GoodsCard.tsx';

/** The possible prices of the next purchase; the code shows one. */
const Prices = (
  <node name="nd_price" size={FACE} bottom={16}>
    <Box name="nd_free" frame="ui/button/teal" size={FACE} hidden>
      <Label name="lb_free" text="免费" size={28} y={4} />
    </Box>
    <Box name="nd_adFree" frame="ui/button/teal" size={FACE} hidden>
      <Row gap={8} size={[150, 60]} y={4}>
        <Img frame="television" size={[38, 38]} />
        <Label text="免费" size={28} />
      </Row>
    </Box>
    <Price name="nd_cost1" icon="itemOutLineIcon_2" label="lb_cost1" hidden />
    <Box name="nd_cost2" frame="ui/button/gold" size={FACE} hidden>
      <Label name="lb_price" size={30} y={4} width={146} />
    </Box>
    <SoldOut name="nd_none" label="lb_none" />
  </node>
);

/**
 * GoodsCard merges these components after its own Button entry, so the card stays clickable while
 * gaining PrefabUI_ShopItem.
 */
export default (
  <GoodsCard name="PrefabUI_ShopItem" components={{ PrefabUI_ShopItem: {} }} exact>
    <Img name="icon" size={[108, 108]} top={38} hidden />
    <Label name="lb_nameNum" size={22} tone="soft" top={180} width={184} hidden />
    {Prices}
    <Tag name="nd_ze" left={-12} top={34} hidden label="lb_ze" text="5折" />
    <Box name="nd_Extra" frame="ui/tag/purple" size={[180, 40]} top={140} hidden>
      <Row gap={6} size={[170, 36]} live>
        <Label name="lb_extra" size={20} />
        <Label name="lb_extraNum" size={24} tone="gold" />
      </Row>
    </Box>
    <Img name="red_point" frame="ui/badge" size={[30, 30]} right={-4} top={-6} hidden />
  </GoodsCard>
);
