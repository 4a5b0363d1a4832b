/*
 * Shows the run's statistics as a scrolling list under a colour legend.
 */
import { Box, Label, List, Row } from '#prefab/blocks';
import type { Kind } from '#prefab/look';
import { Sheet } from '../../tips/_Sheet.tsx';
import Item from './PrefabUI_StageAnalyticItem.tsx';

/**
 * `kind` selects the bar frame, so the swatch matches the bars of the list rows. Recolouring a bar
 * in PrefabUI_StageAnalyticItem means changing its legend entry too.
 */
const Legend = ({ name, text, kind }: { name: string; text: string; kind: Kind }) => (
  <Row name={name} gap={8}>
    <Box frame={`ui/bar/${kind}`} size={[34, 28]} />
    <Label text={text} size={25} tone="brown" />
  </Row>
);

/**
 * The side insets leave 672 - 36 - 36 = 600 for the list, exactly the width of a row.
 */
export default (
  <Sheet name="PrefabUI_StageAnalytic" title="数据统计" size={[672, 1060]}>
    <Row gap={34} top={74}>
      <Legend name="yellow" text="子弹伤害" kind="gold" />
      <Legend name="blue" text="技能伤害" kind="blue" />
      <Legend name="green" text="护盾/治疗" kind="green" />
    </Row>
    <List name="sc" gap={10} padding={[6, 0, 6, 0]} left={36} right={36} top={126} bottom={36}>
      {Item}
    </List>
  </Sheet>
);
