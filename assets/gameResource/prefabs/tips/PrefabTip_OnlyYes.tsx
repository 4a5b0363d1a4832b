import { Button, Label, Window } from '#prefab/blocks';

/** A message that only its one button closes. It is shown above everything, including the tutorial. */
export default (
  <Window name="PrefabTip_OnlyYes" component="Tip_OnlyYes" layer="LoadingLayer" title="提示" size={[620, 400]} modal>
    <Label name="txtTip" size={32} tone="brown" width={520} lineHeight={46} wrap y={30} />
    <Button name="btn_yes" kind="gold" text="确定" size={[240, 92]} bottom={44} />
  </Window>
);
