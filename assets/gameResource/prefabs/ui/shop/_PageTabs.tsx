import { Row, Tab } from '#prefab/blocks';

/** The tab bar below a panel's card. The code finds each tab by the number in its name. */
export const PageTabs = ({ tabs }: { tabs: readonly (readonly [id: number, text: string])[] }) => (
  <Row name="content_tab" gap={12} size={[750, 88]} bottom={110} live>
    {tabs.map(([id, text]) => (
      <Tab name={`tab_${id}`} text={text} components={{ Button: {} }} />
    ))}
  </Row>
);
