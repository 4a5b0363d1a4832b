/*
 * Defines two small popups: one that offers an immediate refresh of the three recruits, through
 * btn_ads or at a price through btn_zs, and one that lists the odds from ODDS. The price is a node
 * named lb_cost, and x6 is its initial text.
 */
import { Button, Column, Label, Row } from '#prefab/blocks';
import { Sheet } from '../../tips/_Sheet.tsx';

/** The displayed odds, which must match the tavern's draw rates. */
const ODDS: [text: string, odds: string, tone: 'purple' | 'orange' | 'red'][] = [
  ['史诗伙伴出现概率：', '50%', 'purple'],
  ['传说伙伴出现概率：', '16%', 'orange'],
  ['神话伙伴出现概率：', '5%', 'red'],
];

/**
 * The fragment lets one module export two prefabs, told apart by name. The odds column fits three
 * rows, 3 × 64 + 2 × 18 = 228 of 240; a fourth would need 310.
 */
export default (
  <>
    <Sheet name="HeroSummonRefreshTip" title="立刻刷新" size={[600, 380]}>
      <Label text="立刻刷新场上的三个伙伴" size={30} tone="brown" top={100} />
      <Row gap={30} size={[540, 110]} bottom={60} live>
        <Button name="btn_ads" kind="teal" icon="ui/video" text="免费" size={[230, 100]} />
        <Button name="btn_zs" kind="gold" icon="itemOutLineIcon_2" text="x6" label="lb_cost" size={[230, 100]} />
      </Row>
    </Sheet>

    <Sheet name="PrefabUI_HeroSummonOddsPanel" title="概率公示" size={[640, 520]}>
      <Label
        text="根据国家相关法规要求，对游戏内招募玩法的 伙伴综合出现概率进行公示。"
        size={26}
        tone="soft"
        top={84}
        width={560}
        lineHeight={38}
        wrap
      />
      <Column gap={18} size={[560, 240]} bottom={56}>
        {ODDS.map(([text, odds, tone]) => (
          <Row gap={10} size={[500, 64]} frame="ui/sheet">
            <Label text={text} size={28} tone={tone} />
            <Label text={odds} size={32} tone="brown" />
          </Row>
        ))}
      </Column>
    </Sheet>
  </>
);
