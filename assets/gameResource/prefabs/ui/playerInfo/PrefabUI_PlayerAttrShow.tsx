/*
 * Shows the attack and hit point totals, then the element bonuses, then a two-column list of the
 * remaining attributes, which uses AttributeLine as its item.
 */
import { Box, Img, Label, List, Row } from '#prefab/blocks';
import { AttributeLine } from '../../tips/_AttributeLine.tsx';
import { Sheet } from '../../tips/_Sheet.tsx';
import { ElementLines } from './_ElementLines.tsx';

const Total = ({ icon, name }: { icon: string; name: string }) => (
  <Box frame="ui/pill" size={[270, 60]}>
    <Img frame={icon} size={[44, 44]} left={14} />
    <Label name={name} text="0" size={30} width={190} x={22} />
  </Box>
);

/**
 * The list is 650 - 2 * 40 = 570 wide, exactly two 280-wide lines and the gap of 10, so widening a
 * line breaks the columns.
 */
export default (
  <Sheet name="PrefabUI_PlayerAttrShow" title="属性总览" size={[650, 800]}>
    <Row gap={16} size={[600, 60]} top={76}>
      <Total icon="attr_attack" name="lb_detail_atk" />
      <Total icon="attr_hp" name="lb_detail_hp" />
    </Row>
    <Box frame="ui/inset" size={[570, 214]} top={152}>
      <ElementLines />
    </Box>
    <List name="attrList" columns={2} gap={[10, 8]} padding={[4, 0, 4, 0]} top={380} bottom={26} left={40} right={40}>
      <AttributeLine size={[280, 56]} />
    </List>
  </Sheet>
);
