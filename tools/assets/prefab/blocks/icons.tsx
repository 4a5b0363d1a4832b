import { type NodeProps, node, type SourceNode } from '../node.ts';
import { mixed } from '../parts.ts';
import { Box, Img } from './boxes.tsx';
import { Label } from './texts.tsx';

/** The side of a square icon: its width if given, otherwise its `size`. */
const sideOf = (props: NodeProps, usual: number): number => props.width ?? props.size?.[0] ?? usual;

interface ItemIconProps extends NodeProps {
  /** Id of an item to show without code; 0 when code sets it. */
  item?: number;
  /** Shows the quality frame, the count and the name. */
  framed?: boolean;
  counted?: boolean;
  named?: boolean;
  /** A tap opens the item's tooltip. */
  tip?: boolean;
  /** Shows only the picture, with a white outline. */
  outline?: boolean;
  /** Shows large counts without abbreviation. */
  exact?: boolean;
}

/** An item of any kind: `node.get(ItemComponent).show({ id, num })`. */
export function ItemIcon(props: ItemIconProps): SourceNode {
  const { item = 0, framed, counted, named, tip, outline, exact, components, children, ...rest } = props;
  const side = sideOf(rest, 112);
  const picture = side * (framed ? 0.78 : 1);
  const settings = {
    id: item,
    m_isShowKuang: framed,
    m_isShowNum: counted,
    m_isShowName: named,
    m_isShowTip: tip,
    m_isOutLine: outline,
    m_isFormat: exact ? false : undefined,
  };
  return node({
    name: 'ItemIcon',
    ...rest,
    width: side,
    height: side,
    components: mixed({ ItemComponent: settings }, components),
    children: [
      <Box name="gp_comkuang" hidden={!framed}>
        <Img name="img_comquality" frame="itemQuality_1" sliced size={[side, side]} />
      </Box>,
      <node name="img_mask">
        <Img name="icon_comItem" size={[picture, picture]} />
      </node>,
      <Img name="icon_OutLinecomItem" size={[picture, picture]} hidden />,
      <Box name="gp_comExplore" hidden>
        <Label name="lb_comLv" size={side * 0.19} align="left" x={-side * 0.42} y={side * 0.34} />
      </Box>,
      <Box name="gp_comItemNum" hidden={!counted}>
        <Label name="lb_comItemnum" size={side * 0.21} align="right" x={side * 0.45} y={-side * 0.35} />
      </Box>,
      <Box name="gp_comItemName" hidden={!named}>
        <Label name="lb_comItemName" size={side * 0.2} width={side * 1.3} y={-side * 0.65} />
      </Box>,
      children,
    ],
  });
}

interface EquipmentIconProps extends NodeProps {
  /** Marks equipment for which the player's level is too low. */
  forbids?: boolean;
  /** Lets the player identify the piece from this icon. */
  checks?: boolean;
  /** The screen on which the icon is shown. */
  place?: 'equipment' | 'bag';
}

/** A piece of equipment: `node.get(EquipmentComponent).show({ equipmentId, equipmentInfo })`. */
export function EquipmentIcon(props: EquipmentIconProps): SourceNode {
  const { forbids, checks, place, components, children, ...rest } = props;
  const side = sideOf(rest, 112);
  const settings = {
    m_isShowForbid: forbids,
    m_isCanCheck: checks,
    m_isEquipmentSystem: place && place === 'equipment',
    m_isBagSystem: place && place === 'bag',
  };
  const mark = side * 0.34;
  const corner = side * 0.31;
  return node({
    name: 'EquipmentIcon',
    ...rest,
    width: side,
    height: side,
    components: mixed({ EquipmentComponent: settings, Button: {} }, components),
    children: [
      <Img name="icon_quality" frame="itemQuality_1" sliced size={[side, side]} />,
      <Img name="icon_equipment" size={[side * 0.78, side * 0.78]} />,
      <Box name="img_mask" frame="ui/bubble" opacity={120} size={[side * 0.9, side * 0.9]} hidden />,
      <Img name="img_wenhao" frame="ui/sign/question" size={[side * 0.6, side * 0.6]} hidden />,
      <Img name="img_forbid" frame="ui/forbidden" size={[mark, mark]} x={corner} y={corner} hidden />,
      <Img name="img_select" frame="ui/check/on" size={[mark, mark]} x={corner} y={corner} hidden />,
      <Img name="img_lock" frame="ui/lock" size={[mark, mark]} x={-corner} y={corner} hidden />,
      <Label name="lb_equipLv" size={side * 0.2} align="right" x={side * 0.45} y={-side * 0.35} />,
      children,
    ],
  });
}

interface SkillIconProps extends NodeProps {
  /** A tap opens the skill's description. */
  tip?: boolean;
}

/** A hero's bullet or skill with its name or its lock: `node.get(HeroSkillIcon).refreshView({ type, heroInfo })`. */
export function SkillIcon({ tip, components, children, ...rest }: SkillIconProps): SourceNode {
  const side = sideOf(rest, 112);
  return node({
    ...rest,
    width: side,
    height: side,
    components: mixed({ HeroSkillIcon: { m_isShowTip: tip }, Button: {} }, components),
    children: [
      <Img name="icon_bullet" size={[side, side]} hidden />,
      <Img name="icon_quality" size={[side, side]} />,
      <Img name="icon_skill" size={[side * 0.84, side * 0.84]} />,
      <Img name="icon_bulletType" size={[side * 0.36, side * 0.36]} x={-side * 0.36} y={side * 0.36} />,
      <node name="nd_skillLock" size={[side, side]} hidden>
        <Box frame="ui/round" color={0x1a1230} opacity={120} size={[side * 0.86, side * 0.86]} />
        <Img frame="ui/lock" size={[side * 0.44, side * 0.44]} />
        <Label name="lb_lockLv" size={side * 0.19} y={-side * 0.67} width={side * 1.3} />
      </node>,
      <node name="nd_skillNames" size={[side, side]}>
        <Label name="lb_bulletLv" size={side * 0.22} align="right" x={side * 0.44} y={-side * 0.34} />
        <Label name="lb_bulletName" size={side * 0.2} y={-side * 0.67} width={side * 1.3} />
      </node>,
      children,
    ],
  });
}

/** The player's own avatar, which updates automatically. */
export function PlayerPicture({ framed, ...rest }: NodeProps & { framed?: boolean }): SourceNode {
  const side = sideOf(rest, 92);
  return node({
    ...rest,
    width: side,
    height: side,
    components: mixed({ PlayerIcon: { m_isShowKuang: framed } }, rest.components),
    children: [
      <Img name="icon_playerBg" frame="ui/avatar" sliced size={[side, side]} hidden={!framed} />,
      <Img name="icon_player" size={[side * 0.84, side * 0.84]} />,
      rest.children,
    ],
  });
}

/** Any player's avatar with their title below: `node.get(PlayerIconAndTitle).show({ avatar, title })`. */
export function PlayerFace(props: NodeProps): SourceNode {
  const side = sideOf(props, 92);
  return node({
    name: 'PlayerIconAndTitle',
    ...props,
    width: side,
    height: side,
    components: mixed({ PlayerIconAndTitle: {} }, props.components),
    children: [
      <Img name="back" frame="ui/avatar" sliced size={[side, side]} />,
      <Img name="playerIcon" size={[side * 0.84, side * 0.84]} />,
      <node name="nd_title" hidden>
        <Img name="icon_title" size={[side * 1.04, side * 0.33]} y={-side / 2} />
      </node>,
      props.children,
    ],
  });
}
