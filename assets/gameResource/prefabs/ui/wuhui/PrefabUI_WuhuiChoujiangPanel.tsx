/*
 * Puts together the draw page from three bands, Top, Middle and Bottom, which are built as
 * constants and placed in the page at the end. Top and Bottom have fixed heights, and Middle
 * stretches between them with the balloon grid at its centre. The close button is found by the
 * path "./nd_bottom/btn_back", so neither of those two nodes can be renamed or moved without
 * changing the path. The inverted ellipse mask comes last and, once shown, covers the page outside
 * the ellipse.
 */
import { Badge, Box, Countdown, Entry, Grid, IconButton, Img, ItemIcon, Label, Page, Rays, Row } from '#prefab/blocks';
import { ItemCounter } from '../common/_counters.tsx';
import { Milestones } from './_Milestones.tsx';
import { Balloon, CELL } from './PrefabUI_WuhuiChoujiangItem.tsx';

/**
 * Item id of the counter at the top.
 */
const TICKET = 10001;
/**
 * Also the number of rows, since CELLS has COLUMNS * COLUMNS entries. The formula in lookOf is
 * tuned to 4 columns, so check its pattern again after a change.
 */
const COLUMNS = 4;
/**
 * Used for the grid and for FIELD, which must agree or the cells would no longer fill the field
 * exactly.
 */
const GAP = 14;
/**
 * Side of the square grid: four cells and the three gaps between them, 4 * 160 + 3 * 14 = 682.
 */
const FIELD = COLUMNS * CELL + (COLUMNS - 1) * GAP;
/**
 * Indexes 0 to 15, row by row; the node names add 1 and run from "nd_item1" to "nd_item16".
 * Through lookOf the rows become 0 1 2 3, then 2 3 0 1, then 1 2 3 0, then 3 0 1 2. Cell 9, for
 * example, gives (9 + 2 * 2 + 1) % 4 = 2. The last term shifts the lower half by one, without
 * which the third row would repeat the first.
 */
const CELLS = Array.from({ length: COLUMNS * COLUMNS }, (_, i) => i);
/** The balloon picture of a cell, chosen so that neighbours differ. */
const lookOf = (cell: number) => ((cell + 2 * Math.floor(cell / COLUMNS) + Math.floor(cell / 8)) % 4) as 0 | 1 | 2 | 3;

/**
 * Its height of 326 ends 4 above the start of Middle at 330, so change the two together. The rays
 * and the badge on the big box start hidden.
 */
const Top = (
  <node name="nd_top" left={0} right={0} top={0} height={326}>
    <IconButton name="btn_rule" sign="question" left={18} top={22} />
    <Box frame="ui/title" size={[300, 90]} top={20}>
      <Label name="lb_level" text="第1层" size={42} y={4} />
    </Box>
    <node name="nd_currencys">
      <ItemCounter item={TICKET} add={false} width={150} x={286} y={108} />
    </node>
    <Entry
      name="nd_libao"
      icon="wrapped-gift"
      iconName="icon_whlb"
      text="舞会礼包"
      label="whli"
      badge="red"
      left={16}
      top={132}
      components={{ ActivitySubEntrance: {} }}
    />
    <Entry
      name="nd_shouce"
      icon="closed-book"
      text="舞会手册"
      label="whsc"
      left={122}
      top={132}
      components={{ ActivitySubEntrance: {} }}
    />
    <Countdown name="nd_leftTime" size={[286, 50]} top={262} />
    <node name="nd_bigBoxGroup" size={[230, 210]} right={8} top={112}>
      <node name="btn_boxBig" size={[130, 130]} top={0} components={{ Button: {} }}>
        <Rays name="red_boxMask" size={[200, 200]} hidden />
        <node name="nd_box" size={[120, 120]} components={{ RotaComp2D: {} }}>
          <Img name="img_box" frame="scene/ball/premium" size={[120, 120]} />
        </node>
        <Badge name="red_boxBig" right={0} top={0} hidden />
      </node>
      <node name="nd_bigBoxDesc" size={[230, 70]} bottom={4}>
        <Label name="cjdj" text="超级大奖" size={26} tone="gold" top={0} />
        <Label name="lb_bigBoxDesc" size={20} bottom={4} width={224} />
      </node>
    </node>
  </node>
);

/**
 * The bottom inset of 314 equals the height of Bottom. The shaded box is 682 + 40 = 722 wide, a
 * border of 20 around the grid. "nd_effect" comes after the grid so that its effects play above
 * the balloons; it starts hidden and so do its children, so both levels must be shown for an
 * effect to appear.
 */
const Middle = (
  <node name="nd_mid" left={0} right={0} top={330} bottom={314}>
    <Box name="img_zoneBg" frame="ui/shade" size={[FIELD + 40, FIELD + 40]} />
    <Grid name="nd_zone" columns={COLUMNS} gap={GAP} size={[FIELD, FIELD]}>
      {CELLS.map((cell) => (
        <Balloon name={`nd_item${cell + 1}`} look={lookOf(cell)} />
      ))}
    </Grid>
    <node name="nd_effect" hidden>
      <node name="sp_normal" components={{ Skeleton: { data: 'rig:fx_pop' } }} hidden />
      <node name="sp_super" components={{ Skeleton: { data: 'rig:fx_popSuper' } }} hidden />
      <Img name="img_xie" frame="scene/ball/premium" size={[130, 130]} hidden />
    </node>
  </node>
);

/**
 * The progress box starts at 142, just above the back button, whose top edge is at 32 + 106 = 138.
 * Inside the box the milestones begin at 114, past the number's end at 12 + 96 = 108.
 */
const Bottom = (
  <node name="nd_bottom" left={0} right={0} bottom={0} height={314}>
    <Label name="xzdj" text="点击气球寻找大奖" size={28} tone="gold" top={6} />
    <Box frame="ui/shade" size={[726, 132]} bottom={142}>
      <node name="nd_progressNum" size={[96, 110]} left={12}>
        <ItemIcon name="ItemIconCost2" size={[62, 62]} top={4} outline />
        <Label name="lb_progressNum" text="0" size={28} bottom={4} width={92} />
      </node>
      <Milestones left={114} right={10} top={4} bottom={4} />
    </Box>
    <IconButton name="btn_back" sign="back" left={24} bottom={32} size={[96, 106]} />
    <Box frame="ui/pill" size={[230, 76]} bottom={44}>
      <Row gap={10} size={[210, 70]} live>
        <ItemIcon name="ItemIconCost" size={[60, 60]} outline />
        <Label name="lb_voucher" text="0/1" size={34} />
      </Row>
    </Box>
  </node>
);

/** The ball's draw: a field of balloons, each burst with a ticket. */
export default (
  <Page
    name="PrefabUI_WuhuiChoujiangPanel"
    background="scene/ball/back"
    show="HideOther"
    back={false}
    still
    components={{ PrefabUI_WuhuiChoujiangPanel: { btn_closeSelf: 'node:./nd_bottom/btn_back' } }}
  >
    {Top}
    {Middle}
    {Bottom}
    <node name="nd_mask" size={[3048, 3240]} components={{ Mask: { shape: 'ellipse', inverted: true } }} hidden>
      <Img name="rect" frame="ui/white" size={[3400, 3600]} color={0x2a1450} />
    </node>
  </Page>
);
