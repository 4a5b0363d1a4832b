/*
 * Builds the full-screen bonus choice: a mask over the battlefield, then a panel with a title, a
 * row for the cards and two buttons, and last the list of bonuses already taken. The cards are not
 * placed here: nd_content starts empty, and the component gets the card prefab by name through
 * itemPrefab. The automatic text, the buff column and the taken list start hidden and wait to be
 * turned on. The five buff rows fill their column exactly: 5 × 56 plus 4 gaps of 4 is 296, so a
 * sixth row would need a taller column.
 */
import { Box, Button, backdrop, Column, IconButton, Img, Label, Rays, Rich, Row } from '#prefab/blocks';
import { Modifier } from '../../ui/stage/_Modifier.tsx';
import { TakenBonuses } from './_TakenBonuses.tsx';

/**
 * Zero margins stretch a node over its whole parent. The root takes them as Widget settings, the
 * mask and nd_fight as props, so a change here moves all three.
 */
const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };
const POP_LAYER = 2;

/** The bonus choice between two volleys, over the darkened battlefield. */
export default (
  <node
    name="PrefabTip_Bonus"
    size={[750, 1625]}
    components={{
      Widget: WHOLE,
      BlockInput: {},
      PrefabTip_Bonus: { layerZIndex: POP_LAYER, itemPrefab: 'prefab:PrefabTip_Bonus_SellectItem' },
    }}
  >
    <node
      name="mask"
      {...WHOLE}
      color={0x120d2c}
      opacity={175}
      components={{ ...backdrop(), Sprite: { frame: 'frame:ui/white' } }}
    />
    <node name="panel" size={[750, 900]} y={40}>
      <Rays size={[700, 700]} y={350} opacity={90} />
      <Box name="back" frame="ui/title" size={[440, 104]} y={350}>
        <Label name="txtHead" text="请选择加成" size={48} y={4} />
      </Box>
      <Row name="nd_content" gap={12} size={[720, 410]} y={60} live />
      <Rich name="lb_auto" size={30} tone="white" align="center" width={600} y={-178} hidden />
      <Row gap={36} y={-262} size={[700, 100]} live>
        <Button name="btn_chage" kind="blue" size={[250, 96]}>
          <Img name="img_ads0" frame="ui/video" size={[48, 48]} left={20} y={4} />
          <Label name="lb_hyp" text="换一批" size={33} x={26} y={16} />
          <Label name="lb_changeTimes" text="1/1" size={22} x={26} y={-18} tone="sky" />
        </Button>
        <Button name="btn_all" kind="gold" size={[250, 96]}>
          <Img name="img_ads2" frame="ui/video" size={[48, 48]} left={20} y={4} />
          <Label name="lb_qdy" text="全都要" size={33} x={26} y={16} />
          <Label name="lb_allTimes" text="1/1" size={22} x={26} y={-18} tone="sky" />
        </Button>
      </Row>
      <Label name="lb_allLimit" size={24} y={-336} width={600} />
      <Column name="dailyBuff" gap={4} size={[600, 296]} y={-518} justify="start" hidden live>
        {[1, 2, 3, 4, 5].map((at) => (
          <Modifier name={`buff${at}`} width={600} height={56} />
        ))}
      </Column>
      <IconButton name="btn_showInfo" sign="lines" x={312} y={350} />
    </node>
    <node name="nd_fight" {...WHOLE} />
    <TakenBonuses list="list" />
  </node>
);
