/*
 * Places the account form and the server choice in the same area of one node. The form and
 * btn_login start visible; the channel button, host toggles, server bar and btn_start start
 * hidden. From the top, btn_login covers 206 to 314 and btn_start 190 to 314, so showing both
 * would stack them.
 */
import { Box, Button, Column, Img, Input, Label, Row, Toggle } from '#prefab/blocks';

/**
 * Takes out the name and title and passes the rest, the placeholder and the optional input kind,
 * on to the Input. Both fields thus share the limit of 30, and only the password field sets an
 * input kind.
 */
const Field = ({ name, title, ...rest }: { name: string; title: string; placeholder: string; input?: 'password' }) => (
  <Row gap={16}>
    <Label text={title} size={32} width={96} align="right" />
    <Input name={name} width={400} maxLength={30} components={{ EditBox: { label: 'node:./text' } }} {...rest} />
  </Row>
);

/**
 * The index ends up in the node name, so index 3 gives Toggle3.
 */
const Host = ({ index, text }: { index: number; text: string }) => (
  <Toggle name={`Toggle${index}`} text={text} tone="white" />
);

/** The account form and the server choice; the code shows one of them at a time. */
export default (
  <node name="LoginBlock" size={[680, 420]} components={{ LoginBlock: {} }}>
    <Column name="nd_editor" gap={18} top={0}>
      <Field name="ed_account" title="账号:" placeholder="输入账号" />
      <Field name="ed_password" title="密码:" placeholder="输入密码" input="password" />
    </Column>
    <Button name="btn_login" kind="gold" text="登录" font={42} size={[340, 108]} top={206} />
    <Button name="btn_quilla" kind="blue" text="渠道登录" size={[220, 76]} bottom={0} hidden />
    <Row name="nd_hosts" gap={8} bottom={-70} hidden>
      <Host index={1} text="内网测试" />
      <Host index={2} text="测试机一" />
      <Host index={3} text="外网测试" />
      <Host index={4} text="测试机二" />
    </Row>

    <node name="nd_serverList" size={[460, 84]} top={70} hidden>
      <Box name="btn_curServer" frame="ui/pill" size={[460, 84]} components={{ Button: {} }}>
        <node name="nd_currServer" size={[300, 60]} left={28}>
          <Img name="img_state1" frame="launch/state/1" size={[36, 36]} left={0} />
          <Img name="img_state2" frame="launch/state/2" size={[36, 36]} left={0} />
          <Img name="img_state3" frame="launch/state/3" size={[36, 36]} left={0} />
          <Label name="lb_name" size={32} align="left" left={50} right={0} />
        </node>
        <Label text="点击换服" size={24} tone="gold" align="right" right={28} />
      </Box>
    </node>
    <Button name="btn_start" kind="gold" text="开始游戏" font={46} size={[400, 124]} top={190} hidden />
  </node>
);
