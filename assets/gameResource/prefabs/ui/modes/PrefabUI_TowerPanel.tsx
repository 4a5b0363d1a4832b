/*
 * Stacks three copies of TowerItem behind a clipping box, under a bar with the chest's progress
 * and above the button that starts a fight. The floors sit at -459, 459 and 1377 inside nd_items,
 * which is itself moved down by 459. The middle copy is therefore centred in the box, with one
 * neighbour 918 below and one 918 above. Moving nd_items by 918 brings a neighbour to the centre.
 */
import { Bar, BEYOND_EDGE, Box, IconButton, Img, Label, Page, Use } from '#prefab/blocks';
import { RefillBar } from '../common/_counters.tsx';
import { CostButton } from '../stage/_CostButton.tsx';
import TowerItem from './PrefabUI_TowerItem.tsx';

/**
 * Used for both the counter at the top and the cost on the button, so the two show the same item.
 */
const VOUCHER = 12;
/**
 * Must equal the height of TowerItem, or the walls and ledges of neighbouring floors no longer
 * meet.
 */
const FLOOR = 918;
/** Distance between two floor markers on the chest's progress bar. */
const STEP = 60;
/**
 * Floor 1 is at -292, floor 6 at 8 and floor 10 at 248. The bar is 600 wide and centred on floor
 * 6, so it starts exactly at the first marker and ends at 308.
 */
const markerX = (floor: number): number => -292 + STEP * (floor - 1);
/**
 * Stops at 9 because the chest takes the tenth place, moved 44 further right to x 292.
 */
const FLOORS = [1, 2, 3, 4, 5, 6, 7, 8, 9];

/** The progress bar of ten floors, with a chest at the last. */
const ChestProgress = (
  <Box name="nd_level" frame="ui/shade" size={[720, 150]} top={150}>
    <Bar name="pb_box" size={[10 * STEP, 24]} x={markerX(6)} y={-10} />
    {FLOORS.map((floor) => (
      <Img name={`p${floor}`} frame="glowing-star" size={[46, 46]} x={markerX(floor)} y={-10} />
    ))}
    {FLOORS.map((floor) => (
      <Img name={`l${floor}`} frame="scene/map/here" size={[52, 60]} x={markerX(floor)} y={34} />
    ))}
    <Img name="img_boxLinght" frame="ui/rays" size={[190, 190]} color={0xffdc7a} x={markerX(10) + 44} />
    <Img
      name="nd_box"
      frame="itemIcon_200001"
      size={[108, 108]}
      x={markerX(10) + 44}
      y={12}
      components={{ Button: {} }}
    />
    <Label name="lb_box" text="1/10" size={25} x={markerX(10) + 44} y={-52} />
  </Box>
);

/** The endless tower, showing the current floor between its neighbours. */
export default (
  <Page name="PrefabUI_TowerPanel" background="scene/summon/back" show="HideOther" back="btn_goBack" still>
    <Box name="nd_showMask" left={0} right={0} top={320} bottom={190} clip>
      <node name="nd_items" y={-459}>
        {[0, 1, 2].map((i) => (
          <Use of={TowerItem} name={`PrefabUI_TowerItem${i}`} y={FLOOR * i - FLOOR / 2} />
        ))}
      </node>
    </Box>
    <node name="nd_top" size={[750, 320]} top={0}>
      <IconButton name="btn_rule" sign="question" left={20} top={36} />
      <RefillBar item={VOUCHER} component="UICommon_MyTowerVoucher" main right={20} top={46} />
      {ChestProgress}
    </node>
    <Box frame="ui/dock" left={0} right={0} bottom={-BEYOND_EDGE} height={196 + BEYOND_EDGE} />
    <node name="nd_bottom" size={[750, 150]} bottom={20}>
      <CostButton name="btn_enter" kind="gold" text="挑战" item={VOUCHER} cost="lb_num" size={[330, 132]} />
    </node>
  </Page>
);
