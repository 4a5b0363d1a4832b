/*
 * Builds a progress bar node from a sliced background, a sliced fill inset by a rim and an
 * optional caption; the `ProgressBar` settings find the fill by its node name, "bar".
 */
import type { ProgressBar } from '../../../../engine/ui/ProgressBar.ts';
import type { Kind } from '../look.ts';
import { type NodeProps, node, type SourceNode } from '../node.ts';
import { mixed, settings } from '../parts.ts';
import { Img } from './boxes.tsx';
import { Label } from './texts.tsx';

export interface BarProps extends NodeProps {
  kind?: Kind;
  /** 0 to 1. */
  progress?: number;
  text?: string;
  font?: number;
  label?: string;
}

/** A progress bar. */
export function Bar({ kind = 'gold', progress = 1, text, font, label = 'Label', ...rest }: BarProps): SourceNode {
  // An explicit `width` beats `size`, which beats the default.
  const width = rest.width ?? rest.size?.[0] ?? 260;
  const height = rest.height ?? rest.size?.[1] ?? 28;
  // At the default 260 by 28 the rim is 4, which leaves a fill of 252 by 20.
  const rim = height < 20 ? 2.5 : 4;
  return node({
    ...rest,
    width,
    height,
    components: mixed({ ProgressBar: settings<ProgressBar>({ bar: 'node:./bar', progress }) }, rest.components),
    children: [
      <Img name="back" frame="ui/bar/back" sliced size={[width, height]} />,
      <Img
        name="bar"
        frame={`ui/bar/${kind}`}
        sliced
        size={[width - 2 * rim, height - 2 * rim]}
        left={rim}
        anchor={[0, 0.5]}
      />,
      text !== undefined && <Label name={label} text={text} size={font ?? Math.round(height * 0.72)} y={1} />,
      rest.children,
    ],
  });
}
