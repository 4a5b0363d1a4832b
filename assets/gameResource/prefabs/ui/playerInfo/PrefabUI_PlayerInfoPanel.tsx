/*
 * Builds the profile window from fixed sections: the user, the hero's strength, the gift code and
 * the settings, followed by the link buttons and the logout button. Two further parts start
 * hidden: the developer row, which hangs below the window, and the detail page, which covers all
 * of it. The detail page comes last among the children so that it lies above everything else.
 */
import {
  Badge,
  Box,
  Button,
  Column,
  IconButton,
  Img,
  Input,
  Label,
  PlayerPicture,
  Row,
  Toggle,
  Window,
} from '#prefab/blocks';
import type { NodeProps } from '#prefab/node';
import { ElementLines } from './_ElementLines.tsx';

/**
 * Width of each section. The sections are stacked by hand, each top being the previous top plus
 * its height plus 12: 72 + 206 + 12 = 290, then 496, then 654. A change of height means moving
 * everything below it.
 */
const WIDTH = 640;

/** A section of the card with its heading. */
const Part = ({ title, children, ...rest }: NodeProps & { title?: string }) => (
  <Box frame="ui/inset" width={WIDTH} {...rest}>
    {title && <Label text={title} size={25} tone="soft" align="left" left={24} top={14} />}
    {children}
  </Box>
);

/**
 * Passes no title, so Part draws no heading and the picture can start at 14. The picture reaches
 * down to 154 and the change button starts at 206 - 6 - 72 = 128, so the button has to follow the
 * picture to lie on top of it.
 */
const User = (
  <Part name="nd_user" height={206} top={72}>
    <node name="btn_playerIcon" size={[140, 140]} left={22} top={14} components={{ Button: {} }}>
      <PlayerPicture framed size={[136, 136]} />
      <Badge name="red_playerIcon" right={-4} top={-4} hidden />
    </node>
    <Button name="btn_changePlayerIcon" kind="gold" text="更换" size={[128, 72]} left={28} bottom={6} font={28} />
    <Row gap={10} left={190} right={20} top={20} height={76} justify="start">
      <Label text="昵称:" size={26} tone="soft" />
      <Label name="lb_nickname" size={32} tone="brown" align="left" width={250} />
    </Row>
    <IconButton name="btn_changeName" icon="memo" right={20} top={16} />
    <Row gap={10} left={190} right={20} top={108} height={76} justify="start">
      <Label text="UID:" size={26} tone="soft" />
      <Label name="lb_uid" size={28} tone="brown" align="left" width={250} />
    </Row>
    <node name="btn_uidCopy" size={[76, 84]} right={20} top={108}>
      <IconButton name="uid_copy" icon="clipboard" />
    </node>
  </Part>
);

/**
 * One value with its icon and caption. The label prop is the node name of the value, not a visible
 * text, and the value reads "0" until it is set.
 */
const Strength = ({ icon, text, label }: { icon: string; text: string; label: string }) => (
  <Box frame="ui/sheet" size={[252, 58]}>
    <Img frame={icon} size={[40, 40]} left={10} />
    <Label text={text} size={24} tone="soft" align="left" left={56} />
    <Label name={label} text="0" size={28} tone="brown" align="right" width={124} right={14} />
  </Box>
);

/**
 * Each row holds two Strength boxes: 2 * 252 + 12 = 516, exactly the row's width. The info button
 * stands to the right of both rows.
 */
const Hero = (
  <Part name="nd_heroInfo" title="角色信息" height={194} top={290}>
    <Row gap={12} left={20} top={52} size={[516, 58]} justify="start">
      <Strength icon="star" text="等级:" label="lb_playerLv" />
      <Strength icon="flexed-biceps" text="战力:" label="lb_score" />
    </Row>
    <Row gap={12} left={20} top={118} size={[516, 58]} justify="start">
      <Strength icon="attr_attack" text="攻击:" label="lb_attack" />
      <Strength icon="attr_hp" text="血量:" label="lb_hp" />
    </Row>
    <IconButton name="btn_info" sign="question" right={16} bottom={42} />
  </Part>
);

/**
 * The input ends at 20 + 430 = 450 and the button starts at 640 - 20 - 152 = 468, which leaves 18
 * units between them.
 */
const Code = (
  <Part name="nd_duihuanma" title="兑换码" height={146} top={496}>
    <Input name="ed_codeNum" placeholder="请输入兑换码" width={430} left={20} bottom={14} />
    <Button name="btn_code" kind="teal" text="兑换" size={[152, 80]} right={20} bottom={12} />
  </Part>
);

/** One state of a switch; the code shows one of the two. */
const SwitchState = ({ name, frame, text, on }: { name: string; frame: string; text: string; on: boolean }) => (
  <Box name={name} size={[108, 54]} hidden={!on}>
    <Img frame={frame} size={[108, 54]} />
    <Label text={text} size={24} x={on ? -22 : 22} y={2} />
    <Img frame="ui/switch/knob" size={[54, 54]} {...(on ? { right: 0 } : { left: 0 })} />
  </Box>
);

/**
 * The given name goes to the inner node, which carries the Button, so the caption above it is
 * outside the touch area. Both states lie in that node, with "on" visible at first.
 */
const Switch = ({ name, text }: { name: string; text: string }) => (
  <node size={[190, 120]}>
    <Label text={text} size={26} tone="brown" top={0} />
    <node name={name} size={[150, 76]} bottom={2} components={{ Button: {} }}>
      <SwitchState name="switch_on" frame="ui/switch/on" text="开" on />
      <SwitchState name="switch_off" frame="ui/switch/off" text="关" on={false} />
    </node>
  </node>
);

/**
 * Three switches of 190 and two gaps of 8 take 586 of the row's 600 units, so a fourth one would
 * not fit.
 */
const Settings = (
  <Part name="nd_setting" title="游戏设置" height={180} top={654}>
    <Row gap={8} size={[600, 120]} bottom={10}>
      <Switch name="btn_music" text="音乐" />
      <Switch name="btn_sound" text="音效" />
      <Switch name="btn_effect" text="伤害数字" />
    </Row>
  </Part>
);

/**
 * Three of these and two gaps of 12 take 636 units, just inside the 640-wide row.
 */
const LINK_BUTTON: [number, number] = [204, 80];

/** For developers: the display switches and the breakdown of attack and hit points. */
const DeveloperTools = (
  <Row name="nd_developer" gap={10} size={[720, 76]} bottom={-96} hidden>
    <Toggle name="tg_drop" text="掉落" tone="white" />
    <Toggle name="tg_effect" text="特效" tone="white" />
    <Toggle name="tg_magic" text="魔法" tone="white" />
    <Toggle name="tg_bullet" text="子弹" tone="white" />
    <Button name="btn_gmAttr" text="属性详情" size={[150, 72]} font={26} />
  </Row>
);

/**
 * One line of the breakdown, with attack on the left and hit points on the right. The name is a
 * prefix inside the node names and must bring its own underscore: "base_" gives
 * lb_detail_base_atk, while an empty name gives lb_detail_atk for the first line.
 */
const Share = ({ text, name }: { text: string; name: string }) => (
  <Box frame="ui/sheet" size={[560, 58]}>
    <Label text={text} size={25} tone="soft" align="left" left={20} />
    <Label name={`lb_detail_${name}atk`} size={27} tone="brown" width={150} x={40} />
    <Label name={`lb_detail_${name}hp`} size={27} tone="brown" width={150} x={194} />
  </Box>
);

/**
 * Fills the whole window and blocks input, so touches don't reach the controls underneath while it
 * is shown. The six lines take 6 * 58 + 5 * 10 = 398 of the column's 400 units; another line would
 * need more height and a lower place for the bonus heading at 616.
 */
const Detail = (
  <Box name="nd_detail" frame="ui/window" left={0} right={0} top={0} bottom={0} components={{ BlockInput: {} }} hidden>
    <Label text="详细面板" size={38} tone="brown" top={60} />
    <Row gap={90} size={[300, 40]} top={126} left={300}>
      <Label text="攻击" size={25} tone="soft" />
      <Label text="血量" size={25} tone="soft" />
    </Row>
    <Column gap={10} size={[600, 400]} top={170} justify="start">
      <Share text="属性" name="" />
      <Share text="基础属性:" name="base_" />
      <Share text="训练营:" name="train_" />
      <Share text="上阵伙伴:" name="hero_" />
      <Share text="祭坛:" name="beast_" />
      <Share text="装备:" name="equip_" />
    </Column>
    <Label text="伤害加成" size={28} tone="soft" top={616} />
    <ElementLines top={664} />
    <Button name="btn_backDetail" text="返回" size={[260, 88]} bottom={50} />
  </Box>
);

/** The player's profile and the settings of the game. */
export default (
  <Window name="PrefabUI_PlayerInfoPanel" title="角色信息" size={[704, 1112]}>
    {User}
    {Hero}
    {Code}
    {Settings}
    <Row gap={12} size={[WIDTH, 80]} top={850} live>
      <Button name="btn_notice" text="公告" size={LINK_BUTTON} font={28} />
      <Button name="btn_xieyi" text="用户协议" size={LINK_BUTTON} font={28} />
      <Button name="btn_yinsi" text="隐私政策" size={LINK_BUTTON} font={28} />
    </Row>
    <Button name="btn_logout" kind="red" text="退出登录" size={[280, 84]} top={948} />
    <Label name="lb_version" size={21} tone="soft" bottom={30} />
    {DeveloperTools}
    {Detail}
  </Window>
);
