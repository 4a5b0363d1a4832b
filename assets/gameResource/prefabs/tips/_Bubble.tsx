import { Box, Img } from '#prefab/blocks';
import type { Components, NodeProps } from '#prefab/node';

const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };
const NOTICE_LAYER = 3;

interface BubbleProps extends NodeProps {
  name: string;
  /** The class of the panel, when it has another name. */
  component?: string;
  /** Whether the touch that closes the bubble also reaches the nodes below. */
  passes?: boolean;
}

/**
 * A dark tooltip bubble whose height fits its column of children. A touch anywhere closes it. "nd_kuang" is the tail
 * used when the bubble is above its target, "nd_kuang2" when it is below.
 */
export function Bubble({ name, component = name, passes, width = 420, children }: BubbleProps) {
  const back: Components = passes ? {} : { Button: { pressScale: 1 } };
  return (
    <node
      name={name}
      size={[750, 1625]}
      components={{
        Widget: WHOLE,
        [component]: {
          layerZIndex: NOTICE_LAYER,
          ignoreAnima: true,
          btn_closeSelf: passes ? undefined : 'node:./back',
        },
      }}
    >
      <node name="back" {...WHOLE} components={{ Widget: WHOLE, ...back }} />
      <node name="nd_tip">
        <Box
          name="bubble"
          frame="ui/bubble"
          size={[width, 200]}
          components={{
            Layout: { type: 'vertical', resize: 'container', padding: [20, 24, 24, 24], spacingY: 8 },
            BlockInput: {},
          }}
        >
          {children}
        </Box>
        <Img name="nd_kuang" frame="ui/bubble/tail" size={[36, 20]} hidden />
        <Img name="nd_kuang2" frame="ui/bubble/tail" size={[36, 20]} angle={180} hidden />
      </node>
    </node>
  );
}
