import { components } from '#engine';
import '#shell/text/components';
import { PostProductionComponent } from '#shell/util/setSpriteMaterial';
import { ListDelegate } from './lists/ListDelegate.ts';
import { AlphaAnimComp2D } from './motion/AlphaAnimComp2D.ts';
import { AngleAnim2Comp2D } from './motion/AngleAnim2Comp2D.ts';
import { AngleAnimComp2D } from './motion/AngleAnimComp2D.ts';
import { CircleParticle2D } from './motion/CircleParticle2D.ts';
import { DriftComp2D } from './motion/DriftComp2D.ts';
import { LightLinesComp2D } from './motion/LightLinesComp2D.ts';
import { MotionSpeed2D } from './motion/MotionSpeed2D.ts';
import { PositionAnimComp2D } from './motion/PositionAnimComp2D.ts';
import { RedAnim2Comp2D } from './motion/RedAnim2Comp2D.ts';
import { RedAnimComp2D } from './motion/RedAnimComp2D.ts';
import { RotaComp2D } from './motion/RotaComp2D.ts';
import { ScaleAnimComp2D } from './motion/ScaleAnimComp2D.ts';
import { SpineDelegateComponent } from './motion/SpineDelegateComponent.ts';
import { UIFrameAnimate } from './motion/UIFrameAnimate.ts';
import { UIManager } from './panels/UIManager.ts';
import { BackdropComp } from './screen/BackdropComp.ts';
import { CardMarginsComp } from './screen/CardMarginsComp.ts';
import { FullBottomWidge } from './screen/FullBottomWidge.ts';
import { FullTopWidge } from './screen/FullTopWidge.ts';
import { SafeAreaAdapterComponent } from './screen/SafeAreaAdapterComponent.ts';
import { SafeAreaWidgetAdapterComponent } from './screen/SafeAreaWidgetAdapterComponent.ts';
import { ScreenAreaAdapterComponent } from './screen/ScreenAreaAdapterComponent.ts';
import { ShowInCameraZoneComp } from './screen/ShowInCameraZoneComp.ts';
import { SpriteScaleAdapterComponent } from './screen/SpriteScaleAdapterComponent.ts';
import { WideScreenComp } from './screen/WideScreenComp.ts';
import { ConfirmPrefab } from './tips/ConfirmPrefab.ts';
import { ConfirmUseItemPrefab } from './tips/ConfirmUseItemPrefab.ts';
import { LoadingPanel } from './tips/LoadingPanel.ts';
import { PrefabTip_AllAttrShow } from './tips/PrefabTip_AllAttrShow.ts';
import { PrefabTip_BeastDetail } from './tips/PrefabTip_BeastDetail.ts';
import { PrefabTip_BoxRewards } from './tips/PrefabTip_BoxRewards.ts';
import { PrefabTip_BulletPreViewDesc } from './tips/PrefabTip_BulletPreViewDesc.ts';
import { PrefabTip_Buy } from './tips/PrefabTip_Buy.ts';
import { PrefabTip_BuyStamina } from './tips/PrefabTip_BuyStamina.ts';
import { PrefabTip_HeroDetail } from './tips/PrefabTip_HeroDetail.ts';
import { PrefabTip_ItemJump } from './tips/PrefabTip_ItemJump.ts';
import { PrefabTip_ItemJumpItem } from './tips/PrefabTip_ItemJumpItem.ts';
import { PrefabTip_PopDesc } from './tips/PrefabTip_PopDesc.ts';
import { PrefabTip_PopDesc2 } from './tips/PrefabTip_PopDesc2.ts';
import { PrefabTip_Rule } from './tips/PrefabTip_Rule.ts';
import { PrefabTip_RuleOdds } from './tips/PrefabTip_RuleOdds.ts';
import { PrefabTip_RulePic } from './tips/PrefabTip_RulePic.ts';
import { PrefabTip_ShowReward } from './tips/PrefabTip_ShowReward.ts';
import { PrefabTip_SysLock } from './tips/PrefabTip_SysLock.ts';
import { PrefabTip_SysOpen } from './tips/PrefabTip_SysOpen.ts';
import { PrefabTip_SystemUnlock } from './tips/PrefabTip_SystemUnlock.ts';
import { Tip_Item } from './tips/Tip_Item.ts';
import { Tip_OnlyYes } from './tips/Tip_OnlyYes.ts';
import { Tip_ScoreChange } from './tips/Tip_ScoreChange.ts';
import { Tip_ScoreChangeItem } from './tips/Tip_ScoreChangeItem.ts';
import { Tip_ShadyPlot } from './tips/Tip_ShadyPlot.ts';
import { Tip_Text } from './tips/Tip_Text.ts';
import { Tip_Wait } from './tips/Tip_Wait.ts';
import { TipManager } from './tips/TipManager.ts';
import { ClickEventHandler } from './touch/ClickEventHandler.ts';
import { TouchBindScaleComp } from './touch/TouchBindScaleComp.ts';
import { EquipmentComponent } from './widgets/EquipmentComponent.ts';
import { HeroSkillIcon } from './widgets/HeroSkillIcon.ts';
import { ItemComponent } from './widgets/ItemComponent.ts';
import { ItemPartComp } from './widgets/ItemPartComp.ts';
import { NumberChangeComp } from './widgets/NumberChangeComp.ts';
import { PlayerIcon } from './widgets/PlayerIcon.ts';
import { PlayerIconAndTitle } from './widgets/PlayerIconAndTitle.ts';
import { RewardItem } from './widgets/RewardItem.ts';
import { SellectNumberComp } from './widgets/SellectNumberComp.ts';
import { TabComponent } from './widgets/TabComponent.ts';
import { UI_RewardPartLayer } from './widgets/UI_RewardPartLayer.ts';
import { UICommon_MyProp } from './widgets/UICommon_MyProp.ts';
import { UICommon_MyStamina } from './widgets/UICommon_MyStamina.ts';
import { UICommon_MyTowerVoucher } from './widgets/UICommon_MyTowerVoucher.ts';

/** Every component of the interface framework that prefabs may name. */
components.register({
  AlphaAnimComp2D,
  AngleAnim2Comp2D,
  AngleAnimComp2D,
  CardMarginsComp,
  CircleParticle2D,
  ClickEventHandler,
  ConfirmPrefab,
  ConfirmUseItemPrefab,
  DriftComp2D,
  EquipmentComponent,
  FullBottomWidge,
  FullTopWidge,
  HeroSkillIcon,
  ItemComponent,
  ItemPartComp,
  LightLinesComp2D,
  ListDelegate,
  LoadingPanel,
  MotionSpeed2D,
  NumberChangeComp,
  PlayerIcon,
  PlayerIconAndTitle,
  PositionAnimComp2D,
  PostProductionComponent,
  PrefabTip_AllAttrShow,
  PrefabTip_BeastDetail,
  PrefabTip_BoxRewards,
  PrefabTip_BulletPreViewDesc,
  PrefabTip_Buy,
  PrefabTip_BuyStamina,
  PrefabTip_HeroDetail,
  PrefabTip_ItemJump,
  PrefabTip_ItemJumpItem,
  PrefabTip_PopDesc,
  PrefabTip_PopDesc2,
  PrefabTip_Rule,
  PrefabTip_RuleOdds,
  PrefabTip_RulePic,
  PrefabTip_ShowReward,
  PrefabTip_SysLock,
  PrefabTip_SysOpen,
  PrefabTip_SystemUnlock,
  RedAnim2Comp2D,
  RedAnimComp2D,
  RewardItem,
  RotaComp2D,
  SafeAreaAdapterComponent,
  SafeAreaWidgetAdapterComponent,
  ScaleAnimComp2D,
  BackdropComp,
  ScreenAreaAdapterComponent,
  SellectNumberComp,
  ShowInCameraZoneComp,
  SpineDelegateComponent,
  SpriteScaleAdapterComponent,
  TabComponent,
  TipManager,
  Tip_Item,
  Tip_OnlyYes,
  Tip_ScoreChange,
  Tip_ScoreChangeItem,
  Tip_ShadyPlot,
  Tip_Text,
  Tip_Wait,
  TouchBindScaleComp,
  UICommon_MyProp,
  UICommon_MyStamina,
  UICommon_MyTowerVoucher,
  UIFrameAnimate,
  UIManager,
  UI_RewardPartLayer,
  WideScreenComp,
});
