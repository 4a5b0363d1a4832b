/*
 * Builds the combo counter in a normal and a stronger style, plus a label for the added amount.
 * Both styles occupy nearly the same place, so one has to be hidden while the other counts.
 */
import { Img, Label } from '#prefab/blocks';

interface CountProps {
  /**
   * Prefix of the two label names: `lb_normal` gives `lb_normal0` for the copy behind and
   * `lb_normal1` for the front. Both need the same text, or the depth effect breaks.
   */
  name: string;
  /**
   * Also sets how far the copy behind is lowered, 7% of the size: about 5 units at 72.
   */
  size: number;
  color: number;
  /**
   * Fill colour of the copy behind, not of an outline.
   */
  edge: number;
}

/** The number, drawn over a darker copy of itself to give it depth. */
const Count = ({ name, size, color, edge }: CountProps) => (
  <>
    <Label name={`${name}0`} digits text="0" align="right" size={size} y={-size * 0.07} color={edge} outline={9} />
    <Label name={`${name}1`} digits text="0" align="right" size={size} color={color} outline={6} />
  </>
);

/** The hit counter of a volley. Its parts are right-aligned to the node's position. */
export default (
  <node name="Prefab_ComboUI" components={{ ComboUI: {} }}>
    <node name="effect1" x={-50} y={10} components={{ SpineDelegateComponent: { data: 'rig:fx_combo' } }} />
    <node name="nd_combNormal">
      <node name="nd_normalLabel" y={14}>
        <Count name="lb_normal" size={72} color={0xffd23e} edge={0xb4581c} />
      </node>
      <Label name="lb_normallj1" text="连击" align="right" size={34} y={-50} />
    </node>
    <node name="nd_combSuper">
      <Img name="back" frame="game/effect/light" size={[240, 240]} color={0xff8a2e} opacity={90} x={-90} y={10} />
      <node name="nd_superLabel" y={20}>
        <Count name="lb_super" size={84} color={0xfff08a} edge={0xd8302e} />
      </node>
      <Label name="lb_superlj1" text="连击" align="right" size={36} tone="gold" y={-52} />
    </node>
    <node name="nd_add" x={-60} y={92}>
      <Label name="lb_comboAdd" digits text="+10" size={54} color={0x9cf86a} outline={5} />
    </node>
  </node>
);
