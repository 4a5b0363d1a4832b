import type { Sprite } from '../../../../engine/draw/Sprite.ts';
import { LAYERS, SHOW_TYPES } from '../look.ts';
import { type Children, type Components, list, type NodeProps, type SourceNode } from '../node.ts';
import { mixed, settings } from '../parts.ts';
import { Box, Img } from './boxes.tsx';
import { IconButton } from './buttons.tsx';
import { Label } from './texts.tsx';

/** The settings that the panel manager reads from every panel. */
interface PanelProps extends NodeProps {
  name: string;
  /** The panel's component class; default is the prefab's name. `false`: the root has none. */
  component?: string | false;
  layer?: keyof typeof LAYERS;
  show?: keyof typeof SHOW_TYPES;
  /** Opens and closes without the pop animation. */
  still?: boolean;
}

const SCREEN = { top: 0, bottom: 0, left: 0, right: 0 } as const;
const SCREEN_SIZE: [number, number] = [750, 1625];

/** More than any notch or home bar covers: a plain bar that overshoots its panel by this reaches the screen's edge. */
export const BEYOND_EDGE = 160;

/** Components of a background that fills its panel, and runs on behind the notch and the home bar. */
export const backdrop = (): Components => ({ Widget: { ...SCREEN }, BackdropComp: {} });

function screen(props: PanelProps, close: string | undefined, children: Children): SourceNode {
  const { name, component = name, layer, show, still, components, ...rest } = props;
  const panel: Components = component
    ? {
        [component]: {
          layerZIndex: layer && LAYERS[layer],
          showType: show && SHOW_TYPES[show],
          ignoreAnima: still,
          btn_closeSelf: close,
        },
      }
    : {};
  return (
    <node
      size={SCREEN_SIZE}
      {...rest}
      name={name}
      components={mixed({ Widget: { ...SCREEN }, BlockInput: {}, ...panel }, components)}
    >
      {children}
    </node>
  );
}

export interface WindowProps extends PanelProps {
  /**
   * Size of the card; the dimmed background covers the screen. With `top` and `bottom` (distances from the screen's
   * edges) a tall card shrinks on a short phone, and so do children pinned to both of its edges.
   */
  size: [width: number, height: number];
  /** Smaller distances on a short phone, to leave the card its height there. */
  short?: [top: number, bottom: number];
  title?: string;
  /** Name of the close button; `false` for none, in which case a tap beside the card closes it. */
  close?: string | false;
  /** A tap beside the card does not close it. */
  modal?: boolean;
  /** Shown on the dimmed background, beside the card. */
  around?: Children;
  /** Shown above the card. */
  over?: Children;
}

/**
 * A dialog: a card with a title plate and a close button over the dimmed game. Its children are placed in the card,
 * which is the node "Panel".
 */
export function Window(props: WindowProps): SourceNode {
  const { size, title, modal = false, close = modal ? false : 'btn_close', around, over, children, ...more } = props;
  const { x, y, top, bottom, short, ...rest } = more;
  const margins: Components = short ? { CardMarginsComp: { short, tall: [top, bottom] } } : {};
  return screen(
    rest,
    close ? `node:./Panel/${close}` : modal ? undefined : 'node:./mask',
    <>
      <Dim touch={!close && !modal} />
      {around}
      <Box
        name="Panel"
        frame="ui/window"
        size={size}
        {...{ x, y, top, bottom }}
        components={{ BlockInput: {}, ...margins }}
      >
        {children}
        {title !== undefined && <Title text={title} top={-46} />}
        {close && <IconButton name={close} sign="close" right={-14} top={-30} />}
      </Box>
      {over}
    </>,
  );
}

/** Darkens what is behind a panel, and hides the bottom bar. With an `opacity` it is equally dark everywhere. */
export function Dim({ touch, ...rest }: NodeProps & { touch?: boolean }): SourceNode {
  const look = settings<Sprite>(
    rest.opacity === undefined ? { frame: 'frame:ui/dim', type: 'sliced' } : { frame: 'frame:ui/white' },
  );
  const button: Components = touch ? { Button: { pressScale: 1 } } : {};
  return (
    <node name="mask" color={0x120d2c} {...SCREEN} {...rest} components={{ Sprite: look, ...button, ...backdrop() }} />
  );
}

/** The golden title plate of a window. */
export function Title({
  text = '',
  label = 'lb_title',
  ...rest
}: NodeProps & { text?: string; label?: string }): SourceNode {
  return (
    <Box name="title" frame="ui/title" size={[Math.max(320, text.length * 46 + 170), 100]} {...rest}>
      <Label name={label} text={text} size={46} y={4} />
    </Box>
  );
}

export interface PageProps extends PanelProps {
  /** A picture that covers the screen. */
  background?: string;
  title?: string;
  /** Name of the back button; `false` for none. */
  back?: string | false;
}

/** A full-screen panel. Children pinned to `top` or `bottom` follow the real screen's edges. */
export function Page({ background, title, back = 'btn_back', children, ...rest }: PageProps): SourceNode {
  return screen(
    rest,
    back ? `node:./${back}` : undefined,
    <>
      {background && <Img name="background" frame={background} {...SCREEN} components={backdrop()} />}
      {children}
      {title !== undefined && <Title text={title} top={40} />}
      {back && <IconButton name={back} sign="back" left={24} bottom={32} size={[96, 106]} />}
    </>,
  );
}

/** A dark speech bubble with a tail. */
export function Tip({ tail = 'down', children, ...rest }: NodeProps & { tail?: 'down' | 'up' | 'none' }): SourceNode {
  return (
    <Box frame="ui/bubble" size={[360, 160]} {...rest}>
      {tail !== 'none' && (
        <Img
          name="tail"
          frame="ui/bubble/tail"
          size={[36, 20]}
          {...(tail === 'down' ? { bottom: -18 } : { top: -18, angle: 180 })}
        />
      )}
      {list(children)}
    </Box>
  );
}
