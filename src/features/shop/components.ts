import { components } from '#engine';
import { PrefabUI_ShopItem } from './PrefabUI_ShopItem.ts';
import { PrefabUI_ShopLimitGiftPanel } from './PrefabUI_ShopLimitGiftPanel.ts';
import { PrefabUI_ShopPanel } from './PrefabUI_ShopPanel.ts';

components.register({ PrefabUI_ShopItem, PrefabUI_ShopLimitGiftPanel, PrefabUI_ShopPanel });
