import { Img, Label } from '#prefab/blocks';

/** A modifier of the daily challenge: green for a buff, red for a debuff. */
export const Modifier = ({ name, width = 560, height = 76 }: { name: string; width?: number; height?: number }) => (
  <node name={name} size={[width, height]} components={{ DailyTerm: {} }}>
    <Img name="img_type1" frame="ui/card/green" sliced size={[width, height]} />
    <Img name="img_type2" frame="ui/card/red" sliced size={[width, height]} />
    <Img name="icon" size={[height - 20, height - 20]} left={14} />
    <Label name="lb_desc" size={25} align="left" left={height + 8} width={width - height - 24} outline={0} />
  </node>
);
