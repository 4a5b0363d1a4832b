import { Button, Img, Label, List } from '#prefab/blocks';
import { CONTENT, Duration, RewardPreview } from './_preview.tsx';
import ExploreUseItem from './PrefabUI_ExploreUseItem.tsx';

/** The settings of a secret exploration, which costs a treasure map. */
export default (
  <node
    name="PrefabUI_ExploreCreateSpecialPanel"
    size={CONTENT}
    components={{ PrefabUI_ExploreCreateSpecialPanel: { ignoreAnima: true } }}
  >
    <node name="nd_hasItem" size={CONTENT}>
      <List
        name="useItemList"
        frame="ui/inset"
        select="single"
        size={[612, 164]}
        top={6}
        gap={14}
        padding={[14, 12, 14, 12]}
        horizontal
      >
        {ExploreUseItem}
      </List>
      <Label name="lb_useItemName" size={32} tone="orange" top={184} width={500} />
      <RewardPreview top={240} />
      <Duration top={366} />
    </node>
    <node name="nd_empty" size={CONTENT} hidden>
      <Img frame="world-map" size={[190, 190]} y={60} opacity={170} />
      <Label text="暂无可用藏宝图" size={31} tone="soft" y={-70} />
      <Button name="btn_goGet" kind="blue" text="前往获取" size={[260, 92]} y={-160} />
    </node>
  </node>
);
