/*
 * Lays out a full page whose lower strip holds a back button and three tabs, while "nd_content"
 * starts empty and fills the space above. The component finds its close button by the path
 * "./btn_back", so that button must keep its name and stay a direct child of the page.
 */
import { IconButton, Img, Page, Row, Tab } from '#prefab/blocks';

/**
 * Clears the back button, whose top edge is at 26 + 106 = 132. The node and its Widget both use
 * it, so their bottom edges agree.
 */
const FOOT = 146;
/**
 * Three tabs and two gaps take 3 * 176 + 2 * 14 = 556, which fits the row's 580.
 */
const TAB: [width: number, height: number] = [176, 90];

/** The screen of the camp's statue: a tab bar, with the selected tab's panel in "nd_content". */
export default (
  <Page
    name="PrefabUI_MythicalBeastPanel"
    background="scene/summon/back"
    show="HideOther"
    back={false}
    still
    components={{ PrefabUI_MythicalBeastPanel: { btn_closeSelf: 'node:./btn_back' } }}
  >
    <node
      name="nd_content"
      left={0}
      right={0}
      top={0}
      bottom={FOOT}
      components={{ Widget: { left: 0, right: 0, top: 0, bottom: FOOT } }}
    />
    <IconButton name="btn_back" sign="back" left={24} bottom={26} size={[96, 106]} />
    <Row name="nd_tabs" gap={14} size={[580, 96]} x={62} bottom={30} live>
      <Tab name="nd_tab1" text="守护灵" size={TAB} selected />
      <Tab name="nd_tab2" text="装备" size={TAB}>
        <Img
          name="nd_equipUpArrowRed"
          frame="ui/sign/up"
          size={[34, 34]}
          right={30}
          top={-10}
          color={0x7dff74}
          hidden
        />
      </Tab>
      <Tab name="nd_tab3" text="时装" size={TAB} />
    </Row>
  </Page>
);
