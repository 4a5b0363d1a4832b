/*
 * Lays out the login screen as one node tree under LaunchComponent. The two entries and the health
 * and product lines show from the start, while the login block, loading bar, server list, notice
 * and age window begin hidden. Three of the hidden parts are prefabs from their own files, placed
 * with Use.
 */
import { Bar, Button, Column, Entry, Label, Rich, Scroll, Use, Window } from '#prefab/blocks';
import { AGE, HEALTH, PRODUCT } from '../../../src/shell/launch/launchTexts.ts';
import { WIDE_BACKDROP } from './_backdrop.ts';
import FirstNotice from './FirstNotice.tsx';
import LoginBlock from './LoginBlock.tsx';
import LoginServerList from './LoginServerList.tsx';

/**
 * The root takes these margins twice, as its own placement and as its Widget settings, so a change
 * here moves both.
 */
const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };

/**
 * The scroll view is 600 wide with a padding of 10, which leaves 580, the width given to the text;
 * change these together.
 */
const AgeNotice = () => (
  <Window
    name="nd_tipAge"
    title="适龄提示"
    size={[680, 1120]}
    close="btn_closeTipAge"
    component={false}
    components={{ Widget: WIDE_BACKDROP }}
    hidden
  >
    <Scroll size={[600, 870]} top={90} padding={10}>
      <Rich text={AGE} size={27} width={580} lineHeight={42} />
    </Scroll>
    <Button name="btn_ckiseTipAge2" kind="gold" text="确定" size={[260, 96]} bottom={36} />
  </Window>
);

/** The login screen, shown over the first scene's picture. */
export default (
  <node name="LaunchPrefab" {...WHOLE} size={[750, 1625]} components={{ LaunchComponent: {}, Widget: WHOLE }}>
    <Column gap={18} right={8} bottom={400}>
      <Entry name="btn_notice" icon="launch/notice" text="公告" />
      <Entry name="btn_age" icon="launch/age" text="适龄提示" />
    </Column>
    <Use of={LoginBlock} name="LoginBlock" bottom={250} hidden />
    <node name="nd_loading" size={[540, 110]} bottom={420} hidden components={{ LoadingBar: {} }}>
      <Label name="lb_loadingtitle" text="加载资源中" size={32} top={0} />
      <Bar name="pb_loading" size={[520, 44]} progress={0} bottom={0} text="0%" label="lb_loading" />
    </node>
    <Column gap={2} bottom={40}>
      {HEALTH.map((text, i) => (
        <Label text={text} size={i === 0 ? 24 : 20} outline={3} />
      ))}
      {PRODUCT.map((text) => (
        <Label text={text} size={17} outline={3} />
      ))}
    </Column>
    <Use of={LoginServerList} name="LoginServerList" hidden />
    <Use of={FirstNotice} name="FirstNotice" hidden />
    <AgeNotice />
  </node>
);
