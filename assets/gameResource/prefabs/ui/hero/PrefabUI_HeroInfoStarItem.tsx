/*
 * Draws one star level of a partner with its bonus text and a lock at the right, at the same size
 * as the stage rows.
 */
import { Img, Label } from '#prefab/blocks';
import { ROW } from './_StageRow.tsx';

export default (
  <node name="PrefabUI_HeroInfoStarItem" size={ROW} components={{ PrefabUI_HeroInfoStarItem: {} }}>
    <Img frame="ui/inset" sliced size={ROW} />
    <Img frame="hero_star_1" size={[44, 44]} left={20} />
    <Label name="lb_star" size={28} tone="brown" left={66} width={50} />
    <Label name="lb_desc" text="升星提升伙伴属性" size={23} tone="brown" align="left" left={130} width={420} />
    <Img name="nd_locked" frame="ui/lock" size={[40, 40]} right={20} />
  </node>
);
