import { Button, Img, Label, Row } from '#prefab/blocks';
import type { Children } from '#prefab/node';
import { GameOver, GrowStronger, Rewards } from './_GameOver.tsx';

const VOUCHER = 'itemOutLineIcon_12';

interface TryProps {
  group: string;
  name: string;
  text: string;
  label: string;
  costs: string;
  count: string;
  children?: Children;
}

/** Another floor, for a voucher. */
const Try = ({ group, name, text, label, costs, count, children }: TryProps) => (
  <node name={group} size={[310, 150]}>
    <Button name={name} kind="gold" size={[300, 124]}>
      <Label name={label} text={text} size={40} y={26} />
      <Row name={costs} gap={6} size={[260, 44]} y={-22} live>
        <Img name="icon" frame={VOUCHER} size={[44, 44]} />
        <Label name={count} text="1/1" size={30} />
      </Row>
    </Button>
    {children}
  </node>
);

export default (
  <GameOver name="PrefabUI_GameOver_Tower">
    <Label name="lb_stage" size={40} tone="gold" y={312} />
    <Label name="lb_level" size={32} y={262} />
    <Rewards y={10} />
    <Row name="nd_btns" gap={30} size={[700, 150]} y={-310} live>
      <Try group="nd_again" name="btn_again" text="再次挑战" label="lb_ewsh" costs="nd_costs" count="lb_num" />
      <Try group="nd_next" name="btn_next" text="下一层" label="lb_next" costs="nd_nextCosts" count="lb_nextnum">
        <Label name="lb_cd" size={24} tone="mint" y={-88} width={300} />
      </Try>
      <node name="nd_back" size={[310, 150]}>
        <Button name="btn_backHome" kind="blue" text="返回" font={40} label="lb_backHome" size={[300, 124]} />
      </node>
    </Row>
    <GrowStronger y={-500} />
  </GameOver>
);
