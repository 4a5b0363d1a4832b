/*
 * Lays out the server window: two tabs, a content area and a legend of the states. The area holds
 * two views at the same place, nd_all and sc_myList, both at top 184 and 680 high; neither starts
 * hidden here, so they overlap until one is switched off. Each list has a single child as its row.
 */
import { Box, Img, Label, List, Row, Tab, Window } from '#prefab/blocks';
import { WIDE_BACKDROP } from './_backdrop.ts';
import { States } from './_States.tsx';

/**
 * The order must follow the icons: index 2 is shown beside launch/state/3, so moving a text alone
 * would explain the wrong icon.
 */
const STATES = ['流畅', '爆满', '维护'];

/**
 * Serves both server lists, which pass only a different node name. The name label starts at 50,
 * clear of the 36 wide icon, and ends 120 before the right edge, so 220 of the 390 remain for it.
 */
const Server = ({ name }: { name: string }) => (
  <Box name={name} frame="ui/sheet" size={[430, 88]} components={{ Button: {} }}>
    <node size={[390, 50]}>
      <States />
      <Label name="lb_name" size={30} tone="brown" align="left" left={50} right={120} />
      <Label name="lb_playerLevel" size={22} tone="soft" align="right" right={0} />
    </node>
  </Box>
);

/** All servers by area, and the servers the player has played on. */
export default (
  <Window
    name="LoginServerList"
    title="选择服务器"
    size={[700, 960]}
    close="btn_back"
    component={false}
    components={{ LoginServerList: {}, Widget: WIDE_BACKDROP }}
  >
    <Row gap={20} top={76}>
      <Tab name="nd_tab1" text="我的服务器" size={[250, 84]} components={{ Button: {} }} />
      <Tab name="nd_tab2" text="所有服务器" size={[250, 84]} components={{ Button: {} }} />
    </Row>
    <node name="nd_all" size={[650, 680]} top={184}>
      <List
        name="sc_zone"
        left={0}
        top={0}
        size={[190, 680]}
        gap={12}
        select="single"
        components={{ List: { repeat: true } }}
      >
        <node name="nd_leftItem" size={[180, 76]} components={{ Button: {} }}>
          <Box frame="ui/button/blue" size={[180, 76]} />
          <Box name="on" frame="ui/button/gold" size={[180, 76]} />
          <Label name="lb_zone" size={30} y={4} />
        </node>
      </List>
      <List
        name="sc_list"
        right={0}
        top={0}
        size={[440, 680]}
        gap={12}
        select="single"
        components={{ List: { repeat: true } }}
      >
        <Server name="nd_rightItem" />
      </List>
    </node>
    <List name="sc_myList" top={184} size={[620, 680]} gap={12} select="single" components={{ List: { repeat: true } }}>
      <Server name="nd_serverItem" />
    </List>
    <Row gap={44} bottom={30}>
      {STATES.map((text, i) => (
        <Row gap={10}>
          <Img frame={`launch/state/${i + 1}`} size={[30, 30]} />
          <Label text={text} size={24} tone="brown" />
        </Row>
      ))}
    </Row>
  </Window>
);
