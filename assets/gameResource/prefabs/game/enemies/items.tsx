/*
 * Defines the items that stand on battlefield cells. `Item` supplies what they share: a shadow, a
 * `body` node around the pictures and a component derived from the name. Items with several looks
 * hold them all at once and hide the alternatives, so code switches visibility instead of swapping
 * prefabs.
 */
import { Img, Label } from '#prefab/blocks';
import type { Children } from '#prefab/node';

interface ItemProps {
  /**
   * Used twice: "Stone" yields the prefab PrefabsGame_SceneItem_Stone and the component
   * Enemy_SceneItem_Stone, so both must be renamed together.
   */
  name: string;
  /**
   * Placed inside `body`, which is why paths to them start with node:body/.
   */
  children: Children;
  /** Name of the shadow node, as the item's component spells it. */
  shade?: 'shodow' | 'shadow';
  /**
   * Added after the derived component; an entry with the same key would replace its settings.
   */
  components?: Record<string, Record<string, unknown>>;
}

/** A battlefield item that occupies one cell. */
const Item = ({ name, children, shade = 'shodow', components }: ItemProps) => (
  <node name={`PrefabsGame_SceneItem_${name}`} components={{ [`Enemy_SceneItem_${name}`]: {}, ...components }}>
    <Img name={shade} frame="ui/shadow" size={[92, 30]} y={-34} />
    <node name="body">{children}</node>
  </node>
);

/**
 * The annotation keeps this a pair; without it the type would widen to number[].
 */
const FULL: [number, number] = [96, 96];

/**
 * The cage skips `Item` because its body is shifted by 49 both ways, half a cell of 98, to the
 * middle of its four cells.
 */
export default (
  <>
    <Item name="Stone">
      <Img name="icon" frame="stoneIcon_1" size={FULL} />
    </Item>
    <Item name="StaticStone">
      <Img name="icon" frame="staticStoneIcon_1" size={FULL} />
    </Item>
    <Item name="StoneWall">
      <Img name="icon" frame="game/item/stoneWall" size={FULL} />
      <Label name="lb_hp" digits text="10" size={36} y={-2} />
    </Item>
    <Item name="FlashStone">
      <Img name="icon" frame="game/item/flashStone" size={FULL} />
    </Item>

    <Item
      name="Bonus"
      shade="shadow"
      components={{
        SceneItemClipControl: { body: 'node:body', closed: 'node:body/closed', opened: 'node:body/opened' },
      }}
    >
      <Img name="glow" frame="ui/glow" size={[130, 130]} color={0xffdf6b} opacity={120} />
      <Img name="closed" frame="game/item/bonus" size={FULL} />
      <Img name="opened" frame="game/item/bonusOpen" size={FULL} hidden />
    </Item>

    <Item name="Box" shade="shadow">
      <node name="nd_close">
        <Img name="normal" frame="game/item/box" size={FULL} />
        <Img name="dog" frame="enemies/dogBox" size={FULL} hidden />
      </node>
      <node name="nd_open" hidden>
        <Img name="open_normal" frame="game/item/boxOpen" size={FULL} />
        <Img name="open_dog" frame="enemies/dogBoxOpen" size={FULL} hidden />
      </node>
    </Item>

    <Item name="Tuteng">
      <Img name="icon" frame="game/item/totem" size={[80, 106]} y={8} />
    </Item>

    {/* Anchored at its bottom left cell; occupies four cells. */}
    <node name="PrefabsGame_SceneItem_Cage" components={{ Enemy_SceneItem_Cage: {} }}>
      <Img name="shadow" frame="ui/shadow" size={[190, 60]} x={49} y={-24} />
      <node name="body" x={49} y={49}>
        <Img name="back" frame="game/item/cageBack" size={[150, 176]} />
        <node name="spine" y={-66} scale={1.35} />
        <Img name="optLaolong" frame="game/item/cageFront" size={[150, 176]} />
      </node>
    </node>
  </>
);
