/*
 * A beast's card in the line-up editor, with its name, its level and a check mark that starts
 * hidden.
 */
import { Img, Label } from '#prefab/blocks';
import { BeastCard } from './_BeastCard.tsx';

export default (
  <BeastCard name="PrefabUI_BeastSellectItem" components={{ PrefabUI_BeastSellectItem: {} }}>
    <Label name="lb_name" size={23} width={150} y={-52} />
    <Label name="lb_lv" size={22} tone="gold" width={150} y={-80} />
    <Img name="img_sellect" frame="ui/check/on" size={[56, 56]} right={-6} top={-8} hidden />
  </BeastCard>
);
