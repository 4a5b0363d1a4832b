import { Countdown, List, Row, Tab } from '#prefab/blocks';
import ShopDailyGiftItem from './PrefabUI_ShopDailyGiftItem.tsx';

/** The page of daily and weekly gifts in the shop. */
export default (
  <node name="PrefabUI_ShopDailyGiftPanel" size={[690, 1140]} components={{ PrefabUI_ShopDailyGiftPanel: {} }}>
    <Row gap={14} size={[460, 84]} top={62}>
      {['每日礼包', '每周礼包'].map((text, i) => (
        <Tab name={`tab_${i + 1}`} text={text} size={[216, 84]} components={{ Button: {} }} />
      ))}
    </Row>
    <Countdown label="lb_time" top={160} left={30} right={30} />
    <List name="sc_gifts" gap={14} padding={[16, 0, 16, 0]} top={220} bottom={30} left={16} right={16}>
      {ShopDailyGiftItem}
    </List>
  </node>
);
