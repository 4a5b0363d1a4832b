import { GoodsCard, Price, SoldOut } from '../shop/_GoodsCard.tsx';

/** A cell of the ball's exchange shop. */
export default (
  <GoodsCard name="PrefabUI_WuhuiDuiHuanItem" components={{ PrefabUI_SubActivityDuiHuanItem: {} }}>
    <Price name="nd_cost" icon="itemOutLineIcon_10002" iconName="icon_costItem" label="lb_costNum" bottom={16} />
    <SoldOut name="lb_none" bottom={16} />
  </GoodsCard>
);
