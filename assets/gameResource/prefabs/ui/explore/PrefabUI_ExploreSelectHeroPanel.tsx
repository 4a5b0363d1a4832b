/*
 * Puts a four-column list of heroes above a strip with the selection count and team power, and two
 * buttons below. The strip reaches up to 146 + 60 = 206, so the list's bottom distance of 218
 * keeps it 12 clear.
 */
import { Box, Button, Label, List, Row } from '#prefab/blocks';
import { Sheet } from '../../tips/_Sheet.tsx';
import { TeamPower } from './_team.tsx';
import ExploreSelectHeroItem from './PrefabUI_ExploreSelectHeroItem.tsx';

/**
 * At x -156 and 156, buttons 270 wide leave 42 between them.
 */
const BUTTON = { size: [270, 96] as [number, number], bottom: 34 };

/** The hero chooser for an exploration team. */
export default (
  <Sheet name="PrefabUI_ExploreSelectHeroPanel" title="派遣阵容" size={[690, 1000]}>
    <List
      name="selectHeroList"
      columns={4}
      gap={[12, 16]}
      padding={[14, 10, 14, 10]}
      left={26}
      right={26}
      top={70}
      bottom={218}
    >
      {ExploreSelectHeroItem}
    </List>
    <Box frame="ui/bubble" size={[630, 60]} bottom={146}>
      <Row gap={6} size={[240, 50]} left={10} live>
        <Label text="已选择:" size={28} />
        <Label name="lb_selectCount" text="0/3" size={30} />
      </Row>
      <TeamPower right={4} />
    </Box>
    <Button name="btn_quickSelect" kind="blue" text="快速分配" x={-156} {...BUTTON} />
    <Button name="btn_sure" kind="gold" text="确定" x={156} {...BUTTON} />
  </Sheet>
);
