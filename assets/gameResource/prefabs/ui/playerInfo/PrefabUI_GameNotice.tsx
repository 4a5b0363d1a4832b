/*
 * Shows three tabs above a single scrolling text area. All the tabs share the one rich text node,
 * which has no text here, and the first tab starts selected.
 */
import { Rich, Row, Scroll, Tab } from '#prefab/blocks';
import { Sheet } from '../../tips/_Sheet.tsx';

/**
 * Three tabs and two gaps take 3 * 196 + 2 * 12 = 612 of the row's 640 units.
 */
const TAB: [number, number] = [196, 80];

/** The notice panel: the service's notice, the welcome text and the rules of conduct. */
export default (
  <Sheet name="PrefabUI_GameNotice" title="公告" size={[690, 1060]}>
    <Row gap={12} size={[640, 84]} top={72} live>
      <Tab name="nd_tab1" text="更新公告" selected size={TAB} font={28} />
      <Tab name="nd_tab2" text="欢迎勇者" size={TAB} font={28} />
      <Tab name="nd_tab3" text="严正声明" size={TAB} font={28} />
    </Row>
    <Scroll name="sc_text" frame="ui/inset" top={172} bottom={36} left={30} right={30} padding={[22, 24, 22, 24]}>
      <Rich name="rt_text" size={26} width={556} lineHeight={40} components={{ ClickEventHandler: {} }} />
    </Scroll>
  </Sheet>
);
