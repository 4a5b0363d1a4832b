/*
 * Builds a card that hides what is not yet known about a piece. The head shows a question mark
 * over a dimmed square and "???" as the score, three sections show a question mark instead of
 * their values, and a button at the end identifies the piece.
 */
import { Box, Button, Img, Label } from '#prefab/blocks';
import { DeveloperTools } from '../../tips/_DeveloperTools.tsx';
import { Card, Head, Part, Score } from './_Card.tsx';

/**
 * `name` is the stem of three node names: "basic" gives nd_basic, basicBg and basicWenhao.
 */
const Unknown = ({ name, title, text }: { name: string; title: string; text: string }) => (
  <Part name={`nd_${name}`} title={title} text={text}>
    <Box name={`${name}Bg`} frame="ui/inset" size={[580, 84]}>
      <Label name={`${name}Wenhao`} text="?" size={44} />
    </Box>
  </Part>
);

/** The details of an unidentified piece of equipment. */
export default (
  <Card name="PrefabUI_EquipmentCheckPanel" around={<DeveloperTools bottom={150} />}>
    <Head>
      <Label name="equipName" text="未鉴定的装备" size={34} align="left" top={16} left={160} />
      <Score text="???" />
      <Box name="mask" frame="ui/bubble" opacity={120} size={[122, 122]} left={7} />
      <Img name="wenhao" frame="ui/sign/question" size={[80, 80]} left={28} />
    </Head>
    <Unknown name="basic" title="basicTitle" text="基础属性" />
    <Unknown name="random" title="randomTitle" text="随机属性" />
    <Unknown name="equipGroup" title="equipGroupTitle" text="套装属性" />
    <Button name="btn_jianding" label="lb_jianding" kind="gold" text="鉴定" size={[260, 96]} />
  </Card>
);
