/*
 * Lays out the beast page: an altar with three beast slots and its upgrade controls, above a list
 * of beasts in four columns. The height ALTAR ties the halves together: the list's frame starts 8
 * higher, at 752, and is drawn later, so it covers the altar's lower edge. Seats, trees and
 * strength values come from small helpers that give each copy its own node name, by which code can
 * reach it.
 */
import { Badge, Box, Button, Entry, Img, Label, List, Page, Rays, Row } from '#prefab/blocks';
import BeastItem from '../beast/PrefabUI_MythicalBeastItem.tsx';
import { ItemCounter } from '../common/_counters.tsx';

/**
 * Item ids for the two counters. The upgrade buttons name their pictures directly,
 * itemOutLineIcon_7 and itemOutLineIcon_8, so a changed id has to be changed there as well.
 */
const [SPIRIT_STONE, STAR_STONE] = [7, 8];
/** Height of the altar area at the top of the screen. */
const ALTAR = 760;
/**
 * Shared by both upgrade buttons and the node around them, so the two cover each other exactly.
 */
const BUTTON: [width: number, height: number] = [290, 100];

/** The beast slots: one in front of the altar and two beside it. */
const SEATS = [
  { x: 0, y: -78, locked: '' },
  { x: -238, y: -6, locked: '二阶祭坛' },
  { x: 238, y: -6, locked: '三阶祭坛' },
];

/**
 * One slot, named nd_pit1 to nd_pit3. The locked and unlocked looks both start visible on the same
 * spot, and code has to choose. Each look draws its pedestal at y -66, so the pedestal does not
 * jump when they are swapped. The beast's skeleton has no data until code sets it; it comes after
 * both looks and is therefore drawn in front of them.
 */
const Seat = ({ number, x, y, locked }: { number: number; x: number; y: number; locked: string }) => (
  <node name={`nd_pit${number}`} size={[200, 220]} x={x} y={y} components={{ Button: {} }}>
    <Img name="back_quality" frame="heroQualityDizuo_1" size={[196, 82]} y={-66} />
    <node name="locked" size={[200, 220]}>
      <Img frame="heroQualityDizuo_1" size={[180, 75]} y={-66} color={0x8a86a8} opacity={170} />
      <Img frame="ui/lock" size={[72, 72]} y={-14} />
      <Label text={locked} size={23} y={-66} />
    </node>
    <node name="unlocked" size={[200, 220]}>
      <Img frame="heroQualityDizuo_1" size={[196, 82]} y={-66} opacity={190} />
      <Img
        frame="ui/round/green"
        size={[76, 84]}
        y={-16}
        components={{ ClipAnimation: { clips: ['clip:clips/hover'], playOnLoad: true } }}
      >
        <Img frame="ui/sign/plus" size={[46, 46]} y={4} />
      </Img>
      <Badge x={44} y={30} hidden />
    </node>
    <node name="icon" y={-62} scale={1.3} components={{ SpineDelegateComponent: {} }} />
    <Label name="lb_name" size={25} y={-98} width={190} />
  </node>
);

/** A swaying tree whose leaves have the colour of the altar's rank. */
const Tree = ({ name, side }: { name: string; side: 1 | -1 }) => (
  <node name={name} x={side * 330} y={190} scale={[side, 1]}>
    {[
      { x: 10, y: 92, size: 150 },
      { x: 30, y: -16, size: 170 },
      { x: -34, y: 40, size: 104 },
      { x: -6, y: -98, size: 110 },
    ].map(({ size, ...rest }, i) => (
      <Img size={[size, size]} {...rest} components={{ DriftComp2D: { reach: 6 + 3 * i } }} />
    ))}
  </node>
);

/**
 * A pill with an attribute's icon and value. The name goes to the value label, not to the pill,
 * because that is the part code updates. The label starts at 50, just past the icon's right edge
 * at 6 + 42 = 48.
 */
const Strength = ({ icon, name }: { icon: string; name: string }) => (
  <Box frame="ui/pill" size={[190, 54]}>
    <Img frame={icon} size={[42, 42]} left={6} />
    <Label name={name} text="0" size={27} left={50} width={126} components={{ NumberChangeComp: {} }} />
  </Box>
);

/**
 * An upgrade button with its cost beside the caption. The Record type makes all five strings
 * required, so a button cannot be declared without its badge or cost name. The cost row is centred
 * at 64 and 130 wide, so it spans -1 to 129 and stays inside the button's half width of 145.
 */
const Step = ({ name, text, icon, cost, badge }: Record<'name' | 'text' | 'icon' | 'cost' | 'badge', string>) => (
  <Button name={name} kind="gold" size={BUTTON} badge={badge}>
    <Label text={text} size={34} x={-66} y={4} />
    <Row gap={2} size={[130, 60]} x={64} y={4} live>
      <Img frame={icon} size={[50, 50]} />
      <Label name={cost} text="x20" size={28} />
    </Row>
  </Button>
);

/**
 * The children are drawn in order, from the background to the controls, and the level-up effect
 * sits after the seats so that it plays in front of the beasts. The mask is needed because several
 * pictures exceed the area: the background reaches 240 past each side, and the outer leaves of the
 * trees cross the edge. Both upgrade buttons start visible on one spot, with the hidden nd_max
 * label in the same place, so code should show one of the three. They end at 16 + 100 = 116, just
 * below the strength row at 126.
 */
const Altar = (
  <node name="nd_altar" size={[750, ALTAR]} left={0} right={0} top={0} components={{ Mask: {} }}>
    <Img name="img_back" frame="jitanBg_1" left={-240} right={-240} top={-160} bottom={-60} />
    <Rays size={[1000, 1000]} y={90} opacity={46} color={0xffffff} speed={5} />
    <Tree name="nd_tree1" side={-1} />
    <Tree name="nd_tree2" side={1} />
    <Img name="img_top1" frame="ui/glow" size={[420, 420]} y={130} opacity={170} />
    <Img name="img_top2" frame="ui/glow" size={[640, 640]} y={130} opacity={220} />
    <Img name="img_jitan" frame="jitanIcon_1_1" size={[280, 280]} y={96} />
    <node name="nd_sparks" y={60} components={{ Particles: { effect: 'particles:particles/sparkle' } }} />
    {SEATS.map((seat, i) => (
      <Seat number={i + 1} {...seat} />
    ))}
    <node name="spine_lvup" y={60} scale={2} components={{ Skeleton: { data: 'rig:fx_lvup' } }} hidden />
    <Label name="lb_title" text="一阶祭坛" size={44} top={90} outline={5} />
    <Row name="nd_strength" gap={12} size={[700, 54]} bottom={126}>
      <Box frame="ui/pill" size={[236, 54]}>
        <Label text="等级:" size={25} align="left" left={20} />
        <Label name="lb_jitanLv" text="1/50" size={27} tone="gold" left={88} width={132} />
      </Box>
      <Strength icon="attr_hp" name="lb_hpNum" />
      <Strength icon="attr_attack" name="lb_attackNum" />
    </Row>
    <node name="nd_upBtn" size={BUTTON} bottom={16}>
      <Step name="btn_levelUp" text="升级" icon="itemOutLineIcon_7" cost="lb_lvUpCost" badge="red_lvUp" />
      <Step name="btn_StarUp" text="升阶" icon="itemOutLineIcon_8" cost="lb_lvStarCost" badge="red_starUp" />
    </node>
    <Label name="nd_max" text="满级" size={44} tone="gold" bottom={36} hidden />
    <ItemCounter item={SPIRIT_STONE} right={214} top={22} />
    <ItemCounter item={STAR_STONE} right={14} top={22} />
    <Entry name="btn_attrAll" icon="magnifying-glass-tilted-left" text="属性" left={14} top={14} iconSize={64} />
    <Entry name="btn_book" icon="open-book" text="天赋" left={18} bottom={14} iconSize={76} />
    <Entry name="btn_summon" icon="itemIcon_9" text="召唤" right={18} bottom={14} iconSize={84} badge="red_five" />
  </node>
);

/** The altar at the top, and the list of all beasts below. */
export default (
  <Page name="PrefabUI_BeastPanel" back={false} still>
    {Altar}
    <Box name="nd_beasts" frame="ui/window" left={10} right={10} top={ALTAR - 8} bottom={14}>
      <List name="list" columns={4} gap={[10, 14]} padding={[16, 0, 16, 0]} top={16} bottom={24} left={26} right={26}>
        {BeastItem}
      </List>
    </Box>
  </Page>
);
