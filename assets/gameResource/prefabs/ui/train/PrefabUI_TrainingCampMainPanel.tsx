/*
 * Lays out a page with a back button and two tabs over an empty "nd_content". The component finds
 * its close button by the path "./btn_back", so the button must stay a direct child of the page.
 */
import { IconButton, Page, Row, Tab } from '#prefab/blocks';

/**
 * The content spans the whole page and reaches behind the back button and the tabs, which come
 * after it and so stay on top.
 */
const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };

export default (
  <Page
    name="PrefabUI_TrainingCampMainPanel"
    background="scene/summon/back"
    show="HideOther"
    back={false}
    still
    components={{ PrefabUI_TrainingCampMainPanel: { btn_closeSelf: 'node:./btn_back' } }}
  >
    <node name="nd_content" {...WHOLE} />
    <IconButton name="btn_back" sign="back" left={24} bottom={26} size={[96, 106]} />
    <Row name="nd_tabs" gap={16} size={[460, 96]} x={50} bottom={30} live>
      <Tab name="nd_tab1" text="训练" size={[210, 90]} selected />
      <Tab name="nd_tab2" text="探险" size={[210, 90]} />
    </Row>
  </Page>
);
