/*
 * Fills the panel with a list of TrainItem rows and lays the fixed parts over it: two item
 * counters, two hints at the upper and lower edge, and an info bubble. The order of the children
 * sets what lies on top, so "nd_touchIgnore" comes last and, once shown, keeps touches from
 * everything below it. The hints, the bubble's layer and this blocker all start hidden.
 */
import { Box, Button, backdrop, Img, ItemIcon, Label, List, Row } from '#prefab/blocks';
import { ItemCounter } from '../common/_counters.tsx';
import TrainItem from './PrefabUI_TrainItem.tsx';

/**
 * Spread into the full-size nodes and also given to the panel's Widget, so all of them stretch to
 * the same edges. The list's top padding of 110 keeps its first row below "nd_top", which ends at
 * 28 + 70 = 98.
 */
const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };
/**
 * Item ids for the counters at the top.
 */
const [BLUE_ORE, CRYSTAL] = [3, 4];

/** Points to a learnable special talent that is above or below the visible rows. */
const Ready = ({ name, sign, ...rest }: { name: string; sign: string; top?: number; bottom?: number }) => (
  <Button name={name} kind="purple" size={[190, 76]} x={200} {...rest} hidden>
    <Row gap={6} size={[170, 60]} y={4}>
      <Img frame={`ui/sign/${sign}`} size={[36, 36]} />
      <Label text="待升级" size={28} />
    </Row>
  </Button>
);

/**
 * Holds three alternative footers in nearly the same place: the upgrade button with its cost, the
 * grey button and the "nd_infoDone" row. The cost likewise has two labels, a normal and a pink
 * one. The box blocks input itself, so a touch on it does not fall through to "nd_info_back".
 */
const Bubble = (
  <Box name="tip_info" frame="ui/window" size={[430, 270]} components={{ BlockInput: {} }}>
    <Label name="lb_infoName" size={34} tone="brown" top={24} width={380} />
    <Label name="lb_infoDesc" size={27} tone="soft" top={76} width={390} />
    <Button name="btn_InfoUpgrade" kind="gold" size={[250, 96]} bottom={34}>
      <Row gap={8} size={[230, 80]} y={4} live>
        <ItemIcon size={[54, 54]} outline />
        <Label name="lb_infoCostNum" size={32} />
        <Label name="lb_infoCostNumRed" size={32} tone="pink" />
      </Row>
    </Button>
    <Button name="btn_infoGray" kind="grey" text="等级不足" label="lb_wjh" size={[250, 96]} bottom={34} />
    <Row name="nd_infoDone" gap={10} size={[250, 90]} bottom={36}>
      <Img frame="check-mark-button" size={[52, 52]} />
      <Label text="已激活" size={30} tone="green" />
    </Row>
  </Box>
);

/**
 * Inside "nd_info" the full-size blocker comes before the bubble; in the other order it would
 * cover the bubble and take the touches meant for its button. The hints sit at x = 200, the same
 * offset as the special talents in TrainItem, so they line up with that column.
 */
export default (
  <node
    name="PrefabUI_TrainPanel"
    size={[750, 1625]}
    components={{ Widget: WHOLE, PrefabUI_TrainPanel: { ignoreAnima: true } }}
  >
    <List name="list" padding={[110, 0, 150, 0]} {...WHOLE} components={backdrop()}>
      {TrainItem}
    </List>
    <node name="nd_top" size={[750, 70]} top={28}>
      <ItemCounter item={BLUE_ORE} right={214} />
      <ItemCounter item={CRYSTAL} right={14} />
    </node>
    <Ready name="tips_upgrade2" sign="up" top={140} />
    <Ready name="tips_upgrade" sign="down" bottom={170} />
    <node name="nd_info" {...WHOLE} hidden>
      <node name="nd_info_back" {...WHOLE} components={{ BlockInput: {} }} />
      {Bubble}
    </node>
    <node name="nd_touchIgnore" {...WHOLE} components={{ BlockInput: {} }} hidden />
  </node>
);
