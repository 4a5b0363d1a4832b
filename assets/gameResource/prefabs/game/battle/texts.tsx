/*
 * Creates the floating battle texts from one template that differs in name, clip, lettering and an
 * optional critical-hit picture.
 */
import { Img, Label } from '#prefab/blocks';
import type { SourceNode } from '#prefab/node';

interface FloatingProps {
  name: string;
  /**
   * Bare clip name: "damage" becomes clip:clips/damage.
   */
  clip: string;
  /** Use pre-rendered digits, because the number changes with every hit. */
  digits?: boolean;
  /**
   * Its mere presence adds the `img_crit` reference, so what is passed must be a node of that
   * name.
   */
  children?: SourceNode;
}

/** A text that floats up from a hit, animated by `clip`. */
const Floating = ({ name, clip, digits, children }: FloatingProps) => (
  <node
    name={name}
    components={{
      ShowText: { txt: 'node:move/txt', ...(children ? { img_crit: 'node:move/img_crit' } : {}) },
      ClipAnimation: { clips: [`clip:clips/${clip}`] },
    }}
  >
    <node name="move">
      {children}
      <Label name="txt" digits={digits} text="0" size={30} outline={4} />
    </node>
  </node>
);

/**
 * Shared by both damage texts; hidden until code shows it.
 */
const crit = <Img name="img_crit" frame="game/effect/bang" size={[64, 64]} opacity={200} hidden />;

export default (
  <>
    <Floating name="PrefabsGame_TextShow" clip="damage" digits>
      {crit}
    </Floating>
    <Floating name="PrefabsGame_TextShow_Magic" clip="damage" digits>
      {crit}
    </Floating>
    <Floating name="PrefabsGame_TextMiss" clip="miss" />
    <Floating name="PrefabsGame_LabelTextShow" clip="damage" />
  </>
);
