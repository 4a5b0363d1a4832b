/*
 * Draws one row of the run statistics: the icon and name on the left, and two lines of bars with
 * their values on the right.
 */
import { Bar, Card, Img, Label } from '#prefab/blocks';
import type { Kind } from '#prefab/look';

const ROW: [number, number] = [600, 164];
/**
 * Centred at x -50, a bar ends at 95, just short of the line's icon, which starts at 132 - 26 =
 * 106.
 */
const BAR: [number, number] = [290, 34];

/**
 * All bars of a line share one position, so they overlap instead of sitting end to end, and a
 * later entry is drawn over an earlier one: `pb_2_2` covers `pb_2_1` as far as it is filled.
 */
const Line = ({ bars, value, icon, y }: { bars: [string, Kind][]; value: string; icon: string; y: number }) => (
  <node size={[400, 56]} x={92} y={y}>
    {bars.map(([name, kind]) => (
      <Bar name={name} kind={kind} size={BAR} x={-50} progress={0} />
    ))}
    <Label name={value} size={24} x={-50} y={1} width={270} />
    <Img name={icon} size={[52, 52]} x={132} />
  </node>
);

export default (
  <node name="PrefabUI_StageAnalyticItem" size={ROW} components={{ PrefabUI_StageAnalyticItem: {} }}>
    <Card quality="blue" size={ROW}>
      <Img name="icon_quality" size={[100, 100]} left={34} top={12} />
      <Img name="icon" size={[88, 88]} left={40} top={18} />
      <Label name="lb_name" size={23} tone="brown" x={-216} bottom={18} width={162} />
      <Line bars={[['pb_1', 'gold']]} value="lb_value1" icon="icon_bullet" y={36} />
      <Label name="lb_bulletNum" size={22} right={10} top={34} width={60} />
      <node name="nd_group2">
        <Line
          bars={[
            ['pb_2_1', 'blue'],
            ['pb_2_2', 'green'],
          ]}
          value="lb_value2"
          icon="icon_skill"
          y={-32}
        />
      </node>
    </Card>
  </node>
);
