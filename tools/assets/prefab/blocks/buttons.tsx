import type { Sprite } from '../../../../engine/draw/Sprite.ts';
import type { EditBox } from '../../../../engine/ui/EditBox.ts';
import type { Toggle as ToggleButton } from '../../../../engine/ui/Toggle.ts';
import type { Kind, Tone } from '../look.ts';
import { type Children, type NodeProps, node, type SourceNode } from '../node.ts';
import { mixed, settings } from '../parts.ts';
import { Box, type FlowProps, Img, Row } from './boxes.tsx';
import { Badge } from './marks.tsx';
import { Label } from './texts.tsx';

/** Height of a button's bottom edge; the caption is raised to stay centred on the face. */
const EDGE = 8;

export interface ButtonProps extends NodeProps {
  kind?: Kind;
  text?: string;
  font?: number;
  icon?: string;
  iconSize?: number;
  /** Names of the caption and the icon, for code that changes them. */
  label?: string;
  iconName?: string;
  /** Name of a badge on the upper right corner; it is hidden until code shows it. */
  badge?: string;
}

/** A raised button. Children replace the caption. */
export function Button(props: ButtonProps): SourceNode {
  const {
    kind = 'blue',
    text,
    font,
    icon,
    iconSize,
    label = 'Label',
    iconName = 'icon',
    badge,
    children,
    ...rest
  } = props;
  const width = rest.width ?? rest.size?.[0] ?? 220;
  const height = rest.height ?? rest.size?.[1] ?? 84;
  const letters = font ?? Math.min(36, Math.round(height * 0.38));
  const picture = iconSize ?? letters * 1.35;
  const caption = icon ? (
    <Row name="face" gap={8} y={EDGE / 2} size={[width - 20, height - EDGE]} live>
      <Img name={iconName} frame={icon} size={[picture, picture]} />
      {text !== undefined && <Label name={label} text={text} size={letters} />}
    </Row>
  ) : (
    text !== undefined && <Label name={label} text={text} size={letters} y={EDGE / 2} width={width - 24} />
  );
  return node({
    ...rest,
    width,
    height,
    components: mixed(
      { Sprite: settings<Sprite>({ frame: `frame:ui/button/${kind}`, type: 'sliced' }), Button: {} },
      rest.components,
    ),
    children: [children ?? caption, badge !== undefined && <Badge name={badge} right={-6} top={-6} hidden />],
  });
}

interface IconButtonProps extends NodeProps {
  kind?: Kind;
  /** One of the signs below `ui/sign`: close, plus, minus, left, right, up, down, back, tick, pause, play, question, lines. */
  sign?: string;
  /** Any picture, instead of a sign. */
  icon?: string;
  badge?: string;
}

/** A round button with a sign. */
export function IconButton({ kind = 'blue', sign, icon, badge, children, ...rest }: IconButtonProps): SourceNode {
  const height = rest.height ?? rest.size?.[1] ?? 84;
  const width = rest.width ?? rest.size?.[0] ?? (height * 76) / 84;
  const face = (sign || icon) && (
    <Img frame={icon ?? `ui/sign/${sign}`} size={[width * 0.6, width * 0.6]} y={(height - width) / 2} />
  );
  return node({
    ...rest,
    width,
    height,
    components: mixed({ Sprite: settings<Sprite>({ frame: `frame:ui/round/${kind}` }), Button: {} }, rest.components),
    children: [face, children, badge !== undefined && <Badge name={badge} right={-2} top={-2} hidden />],
  });
}

export interface EntryProps extends NodeProps {
  /** Padding above the picture and below the name, for an entry with a frame. */
  rim?: number;
  icon?: string;
  iconSize?: number;
  iconName?: string;
  text?: string;
  font?: number;
  label?: string;
  badge?: string;
}

/** A button that opens a feature: a picture with its name below. */
export function Entry(props: EntryProps): SourceNode {
  const {
    icon,
    iconSize = 72,
    iconName = 'icon',
    text,
    font = 23,
    label = 'Label',
    badge,
    rim = 0,
    children,
    ...rest
  } = props;
  return node({
    width: Math.max(92, iconSize),
    height: iconSize + font + 12 + 2 * rim,
    ...rest,
    components: mixed({ Button: {} }, rest.components),
    children: [
      <Img name={iconName} frame={icon} size={[iconSize, iconSize]} top={rim} />,
      text !== undefined && <Label name={label} text={text} size={font} bottom={rim} />,
      children,
      badge !== undefined && <Badge name={badge} right={4} top={-4} hidden />,
    ],
  });
}

interface TabProps extends NodeProps {
  text?: string;
  font?: number;
  icon?: string;
  selected?: boolean;
}

/** A tab: blue, and gold while it is selected. The tab bar switches between the two. */
export function Tab({ text = '', font = 30, icon, selected = false, ...rest }: TabProps): SourceNode {
  const width = rest.width ?? rest.size?.[0] ?? 168;
  const height = rest.height ?? rest.size?.[1] ?? 88;
  const face = (name: string, kind: Kind, hidden: boolean): Children => (
    <Box name={name} frame={`ui/button/${kind}`} size={[width, height]} hidden={hidden}>
      {icon && <Img frame={icon} size={[44, 44]} x={-width / 2 + 38} y={EDGE / 2} />}
      <Label text={text} size={font} x={icon ? 22 : 0} y={EDGE / 2} width={width - (icon ? 76 : 16)} />
    </Box>
  );
  return node({
    ...rest,
    width,
    height,
    children: [
      face('normal', 'blue', selected),
      face('selected', 'gold', !selected),
      <Badge name="red" right={-4} top={-6} hidden />,
      rest.children,
    ],
  });
}

interface TabsProps extends FlowProps {
  /** Captions; the tabs are named "tab_1" and so on. Code can replace them with `setTabArr`. */
  tabs: readonly string[];
  /** Index of the selected tab; negative for none. */
  chosen?: number;
  tabSize?: [width: number, height: number];
}

/** A bar of tabs of which one is chosen. */
export function Tabs({ tabs, chosen = 0, tabSize, children, ...rest }: TabsProps): SourceNode {
  const items = tabs.map((_, i) => `node:./tab_${i + 1}`);
  return (
    <Row
      gap={12}
      {...rest}
      components={mixed({ TabComponent: { items, currentSelectedIndex: chosen } }, rest.components)}
    >
      {tabs.map((text, i) => (
        <Tab name={`tab_${i + 1}`} text={text} selected={i === chosen} size={tabSize} />
      ))}
      {children}
    </Row>
  );
}

interface ToggleProps extends NodeProps {
  /** A sliding switch instead of a checkbox. */
  slides?: boolean;
  checked?: boolean;
  text?: string;
  tone?: Tone;
}

/** A checkbox or switch with a caption. */
export function Toggle({ slides, checked = false, text, tone = 'brown', children, ...rest }: ToggleProps): SourceNode {
  const [width, off, on] = slides ? [104, 'switch/off', 'switch/on'] : [52, 'check/off', 'check/on'];
  const textWidth = text ? 28 * text.length + 14 : 0;
  return node({
    width: Math.max(72, width + textWidth),
    height: 72,
    ...rest,
    components: mixed({ Toggle: settings<ToggleButton>({ checked, mark: 'node:./on' }) }, rest.components),
    children: [
      <Box name="off" size={[width, 52]} left={0}>
        <Img frame={`ui/${off}`} size={[width, 52]} />
        {slides && <Img frame="ui/switch/knob" size={[52, 52]} left={0} />}
      </Box>,
      <Box name="on" size={[width, 52]} left={0}>
        <Img frame={`ui/${on}`} size={[width, 52]} />
        {slides && <Img frame="ui/switch/knob" size={[52, 52]} right={0} />}
      </Box>,
      text && <Label text={text} size={28} tone={tone} align="left" left={width + 14} />,
      children,
    ],
  });
}

interface InputProps extends NodeProps {
  placeholder?: string;
  maxLength?: number;
  input?: EditBox['kind'];
  font?: number;
}

/** A text field. */
export function Input({ placeholder, maxLength, input, font = 28, children, ...rest }: InputProps): SourceNode {
  const width = rest.width ?? rest.size?.[0] ?? 320;
  return node({
    height: 76,
    ...rest,
    width,
    components: mixed(
      {
        Sprite: settings<Sprite>({ frame: 'frame:ui/field', type: 'sliced' }),
        EditBox: settings<EditBox>({ label: 'node:./text', placeholder, maxLength, kind: input }),
      },
      rest.components,
    ),
    children: [
      <Label name="text" size={font} tone="brown" align={input === 'number' ? 'center' : 'left'} width={width - 36} />,
      children,
    ],
  });
}

interface StepperProps extends NodeProps {
  /** Node names of the buttons and the field, as the number picker's settings refer to them. */
  sub?: string;
  field?: string;
  add?: string;
}

/** A number field between a minus and a plus button. */
export function Stepper({ sub = 'btn_sub', field = 'ed_num', add = 'btn_add', ...rest }: StepperProps): SourceNode {
  return (
    <Row
      gap={14}
      {...rest}
      components={mixed(
        { SellectNumberComp: { btn_sub: `node:./${sub}`, ed_num: `node:./${field}`, btn_add: `node:./${add}` } },
        rest.components,
      )}
    >
      <IconButton name={sub} sign="minus" />
      <Input name={field} input="number" width={170} />
      <IconButton name={add} sign="plus" />
      {rest.children}
    </Row>
  );
}
