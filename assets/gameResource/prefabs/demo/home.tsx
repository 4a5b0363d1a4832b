/*
 * Lays out a still picture of a camp from literal values. The scenery, buildings and figures are
 * placed by offsets from the centre of the camp node, while the player plate, counters, side
 * columns, fight button and dock are attached to the edges of the page. The camp is written first,
 * so the edge controls are drawn over it. `Building` makes a pressable place with a name plate and
 * a badge, and `Figure` a plain picture with a shadow.
 */
import { Avatar, Badge, Bar, Box, Button, Column, Counter, Entry, Img, Label, Page, Row, Spacer } from '#prefab/blocks';

interface BuildingProps {
  /**
   * Also names the badge: `btn_altar` gives `red_btn_altar`.
   */
  name: string;
  /**
   * Has 124 units of width on a plate of 140.
   */
  text: string;
  icon: string;
  x: number;
  /**
   * Centre of the whole node, which includes the strip of 30 below the picture, so the picture's
   * own centre is 15 higher.
   */
  y: number;
  /**
   * Side of the square picture. The node is 30 higher than that: 232 gives 232 by 262. The plate
   * hangs 20 below the node and is 46 high, so its top is 4 under the picture.
   */
  size: number;
  /**
   * The badge node is created either way; leaving this out only hides it.
   */
  red?: boolean;
}

/** A place in the camp with its name on a plate; the badge hangs on the plate. */
const Building = ({ name, text, icon, x, y, size, red }: BuildingProps) => (
  <node name={name} size={[size, size + 30]} x={x} y={y} components={{ Button: { pressScale: 0.96 } }}>
    <Img name="icon" frame={icon} size={[size, size]} top={0} />
    <Box name="nd_name" frame="ui/pill" size={[140, 46]} bottom={-20}>
      <Label text={text} size={25} width={124} />
      <Badge name={`red_${name}`} right={-10} top={-16} hidden={!red} />
    </Box>
  </node>
);

interface FigureProps {
  icon: string;
  x: number;
  y: number;
  /**
   * Side of the square picture, from which the shadow is scaled too.
   */
  size: number;
}

/**
 * The shadow comes first so that the picture covers it. For size 100 it is 90 by 26 and reaches 6
 * below the picture. Here y is the centre of the figure, so figures of different sizes with the
 * same y do not stand on one line.
 */
const Figure = ({ icon, x, y, size }: FigureProps) => (
  <node name="nd_hero" x={x} y={y} size={[size, size]}>
    <Img name="shadow" frame="ui/shadow" size={[size * 0.9, size * 0.26]} bottom={-size * 0.06} />
    <Img name="icon" frame={icon} size={[size, size]} />
  </node>
);

/**
 * The glow is written before the fire to lie behind it. In the dock, the Spacer is as wide as each
 * entry and third of five, which keeps the middle free for `btn_map`; that tab is 186 high and
 * rises 26 above the dock of 160. The fight button starts at 200, 14 above the tab. At the top,
 * the counters take 3 * 126 + 2 * 6 = 390, so on a page 750 wide they begin at 350, 10 past the
 * player plate.
 */
export default (
  <Page name="DemoHome" component={false} back={false} background="demo/camp">
    <node name="nd_camp">
      <Img frame="demo/cloud" size={[140, 140]} x={-262} y={488} />
      <Img frame="demo/cloud" size={[150, 150]} x={220} y={510} />
      <Img frame="demo/cloud" size={[84, 84]} x={-30} y={432} />
      <Building name="btn_altar" text="英雄祭坛" icon="demo/castle" x={0} y={195} size={232} red />
      <Building name="btn_tavern" text="酒馆" icon="demo/beer-mug" x={-250} y={55} size={184} red />
      <Building name="btn_train" text="训练营" icon="demo/classical-building" x={260} y={50} size={174} />
      <Building name="btn_explore" text="探险" icon="demo/camping" x={-230} y={-210} size={168} />
      <Building name="btn_beast" text="神兽" icon="demo/moai" x={250} y={-205} size={168} />
      <Img name="glow" frame="ui/glow" size={[260, 260]} x={10} y={-125} color={0xffa02e} opacity={170} />
      <Img name="fire" frame="demo/fire" size={[104, 104]} x={10} y={-125} />
      <Figure icon="demo/prince" x={0} y={-262} size={116} />
      <Figure icon="demo/person-elf" x={-125} y={-296} size={92} />
      <Figure icon="demo/ninja" x={148} y={-296} size={92} />
      <Figure icon="demo/person-mage" x={-206} y={-372} size={88} />
      <Figure icon="demo/woman-cook" x={52} y={-394} size={84} />
      <Figure icon="demo/person-fairy" x={232} y={-370} size={84} />
    </node>

    <Box name="btn_player" frame="ui/shade" size={[326, 110]} left={14} top={36} components={{ Button: {} }}>
      <Avatar name="PlayerIcon" icon="demo/prince" left={8} />
      <Label name="lb_name" text="Lv.12 勇者" size={28} align="left" left={108} top={20} width={206} />
      <Bar name="pb_exp" kind="blue" progress={0.62} size={[206, 22]} left={108} bottom={20} />
    </Box>
    <Row name="nd_counters" gap={6} right={10} top={44}>
      <Counter name="nd_stamina" icon="demo/high-voltage" text="48/50" width={126} />
      <Counter name="nd_gold" icon="demo/coin" text="12.4万" width={126} />
      <Counter name="nd_diamond" icon="demo/gem-stone" text="1,860" width={126} />
    </Row>

    <Column name="nd_left" gap={6} left={16} top={180}>
      <Entry name="btn_first" icon="demo/wrapped-gift" text="首充" />
      <Entry name="btn_wheel" icon="demo/ferris-wheel" text="转盘" />
      <Entry name="btn_party" icon="demo/balloon" text="庆典" />
    </Column>
    <Column name="nd_right" gap={6} right={16} top={180}>
      <Entry name="btn_shop" icon="demo/shopping-bags" text="商店" badge="red_shop" />
      <Entry name="btn_rank" icon="demo/trophy" text="排行" />
      <Entry name="btn_mail" icon="demo/envelope" text="邮件" />
      <Entry name="btn_sign" icon="demo/calendar" text="签到" />
    </Column>

    <Button name="btn_fight" kind="gold" size={[320, 138]} bottom={200}>
      <Img name="icon" frame="demo/crossed-swords" size={[80, 80]} left={32} />
      <Label name="lb_fight" text="战斗" size={46} align="left" left={122} top={16} />
      <Label name="lb_chapter" text="第3章 · 体力 5" size={25} align="left" left={122} bottom={32} />
    </Button>

    <Box name="nd_dock" frame="ui/dock" height={160} left={0} right={0} bottom={0}>
      <Row left={0} right={0} top={0} bottom={0} gap={20}>
        <Entry name="btn_bag" width={130} icon="demo/backpack" text="背包" font={26} />
        <Entry name="btn_hero" width={130} icon="demo/person-elf" text="英雄" font={26} />
        <Spacer size={130} />
        <Entry name="btn_equip" width={130} icon="demo/shield" text="装备" font={26} />
        <Entry name="btn_fashion" width={130} icon="demo/kimono" text="时装" font={26} />
      </Row>
      <Box name="btn_map" frame="ui/dock/on" size={[130, 186]} bottom={0} components={{ Button: {} }}>
        <Entry icon="demo/world-map" text="地图" font={26} y={6} />
      </Box>
    </Box>
  </Page>
);
