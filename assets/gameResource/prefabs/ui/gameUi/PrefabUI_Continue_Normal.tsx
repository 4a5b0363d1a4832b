import { Box, Button, Img, Label, Row, Window } from '#prefab/blocks';
import type { Children } from '#prefab/node';

/** A revive option: the share of hit points restored, with its button as `children`. */
const ReviveOption = ({ name, share, x, children }: { name: string; share: string; x: number; children: Children }) => (
  <node name={name} size={[260, 300]} x={x} y={-60}>
    <Box frame="ui/card/blue" size={[256, 300]} />
    <Img name="icon_heart" frame="red-heart" size={[104, 104]} top={22} />
    <Label text={share} size={40} top={54} />
    {children}
  </node>
);

/** The revive offer, shown when the hero dies. */
export default (
  <Window name="PrefabUI_Continue_Normal" title="立即复活" size={[640, 720]} modal>
    <Label name="Label2" text="我们还要继续战斗！" size={34} tone="brown" top={74} />
    <node size={[110, 110]} top={124}>
      <Img
        name="Endtime_loading1"
        frame="ui/spinner/gold"
        size={[108, 108]}
        components={{ AngleAnimComp2D: { angleSpeed: -160 } }}
      />
      <Label name="lb_time" text="7" size={52} />
    </node>
    <ReviveOption name="revive_50" share="50%" x={-142}>
      <Label name="Label03" text="广告" size={28} tone="soft" top={132} />
      <Button name="btn_ads" kind="teal" icon="ui/video" text="免费" size={[214, 92]} bottom={22} />
    </ReviveOption>
    <ReviveOption name="revive_100" share="100%" x={142}>
      <Label name="Label001" text="超级复活" size={28} tone="soft" top={132} />
      <Button name="btn_useCoin" kind="gold" size={[214, 92]} bottom={22}>
        <Row gap={6} y={4}>
          <Img name="icon_zuanshi" frame="itemOutLineIcon_2" size={[44, 44]} />
          <Label name="lb_cost" text="x50" size={34} />
        </Row>
      </Button>
    </ReviveOption>
    <Button name="btn_giveUp" kind="grey" text="放弃" size={[230, 84]} bottom={36} />
  </Window>
);
