import { Img, Label } from '#prefab/blocks';

export const ROW: [number, number] = [670, 144];

/** The parts shared by the rows for a skill stage and a bullet stage. */
export const StageRow = () => (
  <node size={ROW}>
    <Img name="back_grey" frame="ui/inset" sliced size={ROW} />
    <Img name="back_blue" frame="ui/card/blue" sliced size={ROW} hidden />
    <Label name="lb_lv" size={28} tone="brown" left={14} width={90} />
    <Label name="lb_desc" size={22} tone="brown" align="left" left={110} width={410} lineHeight={27} wrap />
    <Img name="nd_locked" frame="ui/lock" size={[40, 40]} right={20} />
    <Img name="nd_unlock" frame="check-mark-button" size={[42, 42]} right={20} hidden />
  </node>
);
