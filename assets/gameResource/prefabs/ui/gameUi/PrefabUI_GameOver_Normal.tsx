import { Bar, Box, Button, Img, Label, Row, Scroll } from '#prefab/blocks';

const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };
const POP_LAYER = 2;

/** Half of the word for a defeat, which swings into place. */
const Half = ({ name, text, x }: { name: string; text: string; x: number }) => (
  <Box name={name} frame="ui/ribbon/red" size={[290, 124]} x={x}>
    <Label text={text} size={74} y={6} />
  </Box>
);

export default (
  <node
    name="PrefabUI_GameOver_Normal"
    size={[750, 1625]}
    components={{
      Widget: WHOLE,
      BlockInput: {},
      PrefabUI_GameOver_Normal: { layerZIndex: POP_LAYER, ignoreAnima: true, rewareItem: 'prefab:RewardItem' },
    }}
  >
    <node
      name="back"
      {...WHOLE}
      color={0x120d2c}
      opacity={205}
      components={{ Widget: WHOLE, Sprite: { frame: 'frame:ui/white' } }}
    />
    <node name="panel" size={[750, 1200]}>
      <node name="title_success" y={430}>
        <Img
          name="jiangli_bg"
          frame="ui/rays"
          size={[760, 760]}
          color={0xffdc7a}
          opacity={150}
          components={{ AngleAnimComp2D: { angleSpeed: 16 } }}
        />
        <Img frame="trophy" size={[170, 170]} y={120} />
        <Box frame="ui/ribbon/gold" size={[560, 130]}>
          <Label name="tzcg" text="挑战成功" size={78} y={6} />
        </Box>
      </node>
      <node name="title_fail" y={430}>
        <Half name="nd_shibai1" text="挑战" x={-142} />
        <Half name="nd_shibai2" text="失败" x={142} />
      </node>
      <Label name="lb_stage" size={40} tone="gold" y={312} />
      <Label name="lb_level" size={32} y={262} />

      <node name="exp" size={[600, 70]} y={204}>
        <Label name="lb_playerLvtitle" text="LV:" size={32} left={20} />
        <Label name="lb_playerLv" text="1" size={40} tone="gold" left={78} width={70} align="left" />
        <Bar name="pb_exp" kind="blue" size={[330, 36]} x={32} progress={0} />
        <Label name="lb_exp" size={24} x={32} width={300} />
        <Label name="lb_expAdd" size={32} tone="mint" right={4} align="right" width={90} />
      </node>

      <node name="reward" size={[690, 370]} y={-56}>
        <Box frame="ui/shade" size={[690, 370]} />
        <Box frame="ui/ribbon/blue" size={[300, 66]} top={-30}>
          <Label name="lb_tgjl" text="获得奖励" size={34} y={4} />
        </Box>
        <Scroll name="sc" size={[660, 310]} columns={5} gap={[12, 4]} top={44} padding={[10, 0, 10, 0]} />
      </node>

      <node name="nd_btns" size={[750, 420]} y={-452}>
        <node name="nd_ads" size={[700, 140]} y={118}>
          <Label name="lb_adTimes" size={24} y={62} width={500} />
          <Button name="btn_ads" kind="teal" size={[360, 104]} y={-8}>
            <Img frame="ui/video" size={[56, 56]} left={34} y={4} />
            <Label name="lb_ewsh" text="奖励翻倍" size={38} x={32} y={4} />
          </Button>
        </node>
        <node name="nd_nexts" size={[700, 110]} y={-18}>
          <Button name="btn_nextState" kind="gold" text="下一章" font={44} label="lb_nextState" size={[320, 116]} />
          <Button name="btn_backHome" kind="blue" text="返回营地" font={38} label="lb_backHome" size={[320, 110]} />
        </node>
        <node name="nd_goUp" size={[700, 120]} y={-140}>
          <Label text="变强途径" size={28} tone="gold" y={64} />
          <Row gap={16} y={0} size={[700, 84]} live>
            <Button name="btn_hero" kind="purple" text="升级伙伴" size={[210, 80]} />
            <Button name="btn_heroSummon" kind="purple" text="酒馆招募" size={[210, 80]} />
            <Button name="btn_train" kind="purple" text="训练营升级" size={[210, 80]} />
          </Row>
        </node>
      </node>
    </node>
  </node>
);
