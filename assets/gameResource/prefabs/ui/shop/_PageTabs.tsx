import { Row, Tab } from '#prefab/blocks';

/** The tabs of a panel below its card; code finds each by the number in its name. */
export const PageTabs = ({ tabs }: { tabs: readonly (readonly [id: number, text: string])[] }) => (
  <Row name="content_tab" gap={12} size={[750, 88]} bottom={110} live>
    {tabs.map(([id, text]) => (
      <Tab name={`tab_${id}`} text={text} components={{ Button: {} }} />
    ))}
  </Row>
);
