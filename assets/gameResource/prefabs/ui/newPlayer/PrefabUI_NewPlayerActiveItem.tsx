/*
 * Places a name, an introduction and a time in a column on a picture that fills the card, and
 * makes the whole card a button.
 */
import { Badge, Img, Label } from '#prefab/blocks';

/**
 * Shared by the root and its picture, so the touch area matches what is seen.
 */
const CARD: [width: number, height: number] = [620, 170];
/**
 * Text ends at 30 + 380 = 410, which leaves the right 210 units of the card to the picture.
 */
const TEXT = { align: 'left', left: 30, width: 380 } as const;

/** A card that opens one part of the new-player programme. */
export default (
  <node
    name="PrefabUI_NewPlayerActiveItem"
    size={CARD}
    components={{ PrefabUI_NewPlayerActiveItem: {}, Button: { pressScale: 0.97 } }}
  >
    <Img name="icon_back" frame="newPlayerActiveItemBg_1" size={CARD} />
    <Label name="lb_name" size={40} {...TEXT} top={24} />
    <Label name="lb_intro" size={24} {...TEXT} top={80} />
    <Label name="lb_time" size={22} tone="gold" {...TEXT} top={118} />
    <Badge name="red" right={-4} top={-6} hidden />
  </node>
);
