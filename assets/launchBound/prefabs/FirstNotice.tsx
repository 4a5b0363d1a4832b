import { Rich, Row, Scroll, Tab, Window } from '#prefab/blocks';
import { WIDE_BACKDROP } from './_backdrop.ts';

const TABS = ['游戏公告', '欢迎勇者', '严正声明'];

/** The notice shown at launch: the service's notice, the welcome text and the rules of conduct. */
export default (
  <Window
    name="FirstNotice"
    title="公告"
    size={[700, 1040]}
    close="btn_back"
    component={false}
    components={{ FirstNotice: {}, Widget: WIDE_BACKDROP }}
  >
    <Row gap={12} top={76} live>
      {TABS.map((text, i) => (
        <Tab name={`nd_tab${i + 1}`} text={text} size={[204, 84]} components={{ Button: {} }} />
      ))}
    </Row>
    <Scroll name="sc_notice" size={[620, 820]} top={190} padding={[10, 10, 30, 10]}>
      <Rich name="lb_notice" size={28} width={596} lineHeight={44} components={{ NoticeLink: {} }} />
    </Scroll>
  </Window>
);
