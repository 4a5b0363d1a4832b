import { Img, Label, Rich } from '#prefab/blocks';

const NOTICE_LAYER = 3;

/** A toast: a short text that rises and disappears. */
export default (
  <node name="PrefabTip_Text" components={{ Tip_Text: { layerZIndex: NOTICE_LAYER } }}>
    <Img name="back" frame="ui/toast" sliced size={[300, 70]} />
    <Label name="lb_txt" size={32} />
    <Rich name="txt" size={32} tone="white" align="center" hidden />
  </node>
);
