import { Avatar, Img, Row, Tab, Title, Window } from '#prefab/blocks';

const TAB: [number, number] = [230, 92];

/** The container of the avatar tab and the title tab. The selected one is placed in "nd_content". */
export default (
  <Window name="PrefabUI_PlayerChangeImagePanel" layer="PopLayer" size={[704, 1200]} top={172} bottom={252}>
    <Row frame="ui/inset" gap={30} size={[640, 120]} top={66} live>
      <Avatar iconName="icon_head" size={[100, 100]} />
      <Img name="icon_title" size={[280, 92]} hidden />
    </Row>
    <node name="nd_content" left={32} right={32} top={198} bottom={30} />
    <Title label="lb_panelName" text="更换形象" top={-46} />
    <Row name="nd_tabs" gap={16} size={[480, 96]} bottom={-116}>
      <Tab name="nd_tab1" text="形象" selected size={TAB} />
      <Tab name="nd_tab2" text="称号" size={TAB} />
    </Row>
  </Window>
);
