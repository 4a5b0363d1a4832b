import { Box, Dim, Label, List } from '#prefab/blocks';
import Taken from './PrefabTip_Bonus_Item.tsx';

const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };

/** The bonuses picked in this run, shown over the bonus choice. A touch outside closes the list. */
export const TakenBonuses = ({ list }: { list: string }) => (
  <node name="nd_show" {...WHOLE} hidden>
    <Dim name="btn_backShow" touch />
    <Box name="nd_showPanel" frame="ui/window" size={[660, 840]} components={{ BlockInput: {} }}>
      <Box frame="ui/title" size={[340, 90]} top={-40}>
        <Label text="已有加成" size={42} y={4} />
      </Box>
      <List name={list} columns={4} gap={[18, 14]} padding={20} left={24} right={24} top={70} bottom={30}>
        {Taken}
      </List>
    </Box>
    <Label text="点击空白处关闭" size={26} y={-484} />
  </node>
);
