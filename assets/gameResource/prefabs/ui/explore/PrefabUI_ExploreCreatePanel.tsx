/*
 * Arranges the window in two halves: an empty "nd_content" area of the size that both settings
 * panels use, and a fixed team box below it. The area ends at 182 + 470 = 652 and the box starts
 * at 1110 - 30 - 412 = 668, so a taller `CONTENT` has 16 to spare.
 */
import { Box, Button, Label, Row, Tab, Window } from '#prefab/blocks';
import { CONTENT } from './_preview.tsx';
import { TeamPower, TeamSlots } from './_team.tsx';

/**
 * Two buttons and their side margins of 24 leave 646 - 48 - 572 = 26 between them.
 */
const BUTTON: [width: number, height: number] = [286, 100];

/** Sets up a new exploration: its destination and its team. */
export default (
  <Window name="PrefabUI_ExploreCreatePanel" title="探险" size={[700, 1110]}>
    <Row name="nd_tabContent" gap={16} size={[640, 92]} top={72}>
      <Tab name="nd_tab1" text="日常" size={[300, 88]} selected />
      <Tab name="nd_tab2" text="机密" size={[300, 88]} />
    </Row>
    <node name="nd_content" size={CONTENT} top={182} />
    <Box name="nd_content2" frame="ui/dark/gold" size={[646, 412]} bottom={30}>
      <Row gap={6} size={[200, 50]} left={30} top={20} live>
        <Label text="伙伴数:" size={27} />
        <Label name="lb_curHeroNum" text="0" size={30} />
        <Label text="/3" size={30} />
      </Row>
      <TeamPower right={24} top={20} />
      <TeamSlots name="addHeroList" top={92} />
      <Button name="btn_quickAddHero" kind="blue" text="一键派遣" size={BUTTON} left={24} bottom={34} />
      <Button name="btn_startExplore" kind="gold" text="开始探险" size={BUTTON} right={24} bottom={34} />
    </Box>
  </Window>
);
