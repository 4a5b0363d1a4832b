/*
 * Builds a toggle button and the hidden panel of developer tools that goes with it. Each tool is a
 * button that carries an action name and an amount as plain data for its DeveloperButton
 * component, so no handler is written here. Full lines are made with Group, and lines shared by
 * two topics with a Pair of two Halves. UI_GMPanel finds the toggle and the panel by path, so
 * `btnGM` and `panel` must remain direct children of `GM` under those names.
 */
import { Box, Button, Column, Label, Row } from '#prefab/blocks';
import type { Children } from '#prefab/node';
import type { DeveloperAction } from '../../../../../src/features/developer/developerActions.ts';

/**
 * Several tools can share one action and differ only in the amount, as the three for onAddLevel do
 * with 1, 10 and 50.
 */
interface ToolProps {
  /**
   * Node name. Some tools go without one, which is fine here because no path in this layout points
   * to a tool.
   */
  name?: string;
  /**
   * Caption only. It is not parsed, so it has to be kept in step with `amount` by hand: "+10k"
   * stands beside 10000.
   */
  text: string;
  /**
   * The type import lets the compiler reject an action that the developer feature does not
   * declare, and it loads none of that module at run time.
   */
  does: DeveloperAction;
  /**
   * Handed on unchanged; what it means is up to the action. For onAddStage, -1 belongs to the
   * previous-stage button, while for onAddHp and onAddAttack, -1 belongs to the reset button.
   */
  amount?: number;
}

/**
 * The default of 0 means that actions without a number, such as onNewDay, still hand the component
 * a number instead of undefined.
 */
const Tool = ({ name, text, does, amount = 0 }: ToolProps) => (
  <Button
    name={name}
    text={text}
    font={26}
    size={[128, 72]}
    components={{ DeveloperButton: { action: does, amount } }}
  />
);

/**
 * `text` is the caption and `label` is the node name of that caption, not a second text. Four
 * tools fit on a line: 100 for the caption, 4 × 128 for the buttons and 4 gaps of 8 make 644 of
 * the 660. A fifth would need 136 more and run over.
 */
const Group = ({ name, text, label, children }: { name: string; text: string; label?: string; children: Children }) => (
  <Row name={name} gap={8} size={[660, 74]} justify="start">
    <Label name={label} text={text} size={25} width={100} align="left" />
    {children}
  </Row>
);

/** Two groups side by side. */
const Pair = ({ children }: { children: Children }) => (
  <Row gap={16} size={[660, 74]} justify="start">
    {children}
  </Row>
);

/**
 * Like Group, but with a narrower caption and half the line. The width is (660 - 16) / 2 = 322, so
 * two of them and the gap fill a Pair exactly; change the three numbers together.
 */
const Half = ({ name, text, label, children }: { name: string; text: string; label?: string; children: Children }) => (
  <Row name={name} gap={8} size={[322, 74]} justify="start">
    <Label name={label} text={text} size={22} width={58} align="left" />
    {children}
  </Row>
);

/** The developer panel and its toggle button. */
export const DeveloperPanel = (
  <node name="RIGHT" size={[700, 80]} top={232}>
    <node name="GM" size={[700, 80]} components={{ UI_GMPanel: { btn: 'node:./btnGM', panel: 'node:./panel' } }}>
      <Button name="btnGM" kind="night" text="GM面板" font={26} size={[150, 72]} />
      <Box
        name="panel"
        frame="ui/bubble"
        size={[700, 972]}
        anchor={[0.5, 1]}
        y={-44}
        components={{ BlockInput: {} }}
        hidden
      >
        <Column gap={4} top={18}>
          <Group name="Stage" label="txt" text="关卡：">
            <Tool name="btnPre" text="上一关" does="onAddStage" amount={-1} />
            <Tool name="btnPreNext" text="下一关" does="onAddStage" amount={1} />
          </Group>
          <Group name="Level" text="楼层：">
            <Tool name="btn1" text="+1" does="onAddLevel" amount={1} />
            <Tool name="btn10" text="+10" does="onAddLevel" amount={10} />
            <Tool name="btn50" text="+50" does="onAddLevel" amount={50} />
          </Group>
          <Group name="Gold" text="加速：">
            <Tool text="1倍" does="onSpeedHandler" amount={1} />
            <Tool name="btn3" text="3倍" does="onSpeedHandler" amount={3} />
            <Tool name="btn5" text="5倍" does="onSpeedHandler" amount={5} />
            <Tool text="10倍" does="onSpeedHandler" amount={10} />
          </Group>
          <Group name="Diamond" text="钻石：">
            <Tool name="btn500" text="+500" does="onAddDiamond" amount={500} />
            <Tool name="btn5000" text="+5000" does="onAddDiamond" amount={5000} />
          </Group>
          <Group name="Hp" text="生命值：">
            <Tool name="btnReset" text="重置" does="onAddHp" amount={-1} />
            <Tool name="btn100" text="+100" does="onAddHp" amount={100} />
            <Tool name="btn10000" text="+10k" does="onAddHp" amount={10000} />
            <Tool name="btn10000000" text="+10b" does="onAddHp" amount={10000000} />
          </Group>
          <Group name="Attack" text="攻击力：">
            <Tool text="重置" does="onAddAttack" amount={-1} />
            <Tool name="btnAttack100" text="+100" does="onAddAttack" amount={100} />
            <Tool text="+10k" does="onAddAttack" amount={10000} />
            <Tool text="+10b" does="onAddAttack" amount={10000000} />
          </Group>
          <Group name="Bullet" text="子弹：">
            <Tool text="+1" does="onAddBullet" amount={1} />
            <Tool name="btnBullet10" text="+10" does="onAddBullet" amount={10} />
            <Tool text="+100" does="onAddBullet" amount={100} />
          </Group>
          <Group name="KEY" text="钥匙：">
            <Tool name="btnHero1" text="伙+1" does="onAddKey_Hero" amount={1} />
            <Tool name="btnHero10" text="伙+10" does="onAddKey_Hero" amount={10} />
            <Tool name="btnEquip1" text="装+1" does="onAddKey_Equipment" amount={1} />
            <Tool name="btnEquip10" text="装+10" does="onAddKey_Equipment" amount={10} />
          </Group>
          <Group name="System" text="功能：">
            <Tool name="btnBonus" text="三选一" does="onGetBonus" />
            <Tool name="btnNewDay" text="新一天" does="onNewDay" />
            <Tool name="btnToBoss" text="首领关" does="onFlyToBoss" />
            <Tool name="btnRestart" text="重开" does="onRestartGame" />
          </Group>
          <Pair>
            <Half name="Auto" label="lb_auto" text="自动：">
              <Tool name="btn_autoOpen" text="开启" does="onAutoOpen" />
              <Tool name="btn_autoClose" text="关闭" does="onAutoReset" />
            </Half>
            <Half name="CrossStage" label="lb_crossStage" text="结算：">
              <Tool name="btn_crossStage" text="通关当前" does="onCrossStage" />
            </Half>
          </Pair>
          <Pair>
            <Half name="equipment" label="lb_equipment" text="装备">
              <Tool name="btn_addEquipment" text="添加" does="onAddEquipment" />
            </Half>
            <Half name="item" label="lb_item" text="道具">
              <Tool name="btn_addItem" text="添加" does="onAddItem" />
            </Half>
          </Pair>
          <Row name="fuben" gap={16} size={[660, 74]}>
            <Tool name="btn_bianji" text="编辑清场" does="onDailyClearEditor" />
            <Tool name="btn_bianjitower" text="编辑爬塔" does="onTowerEditor" />
          </Row>
        </Column>
      </Box>
    </node>
  </node>
);
