import { Img, Label, Row } from '#prefab/blocks';
import { Bubble } from '../../tips/_Bubble.tsx';

/** A bubble with a title's duration, source and attributes. */
export default (
  <Bubble name="PrefabTip_Title" width={400}>
    <Img name="icon_title" size={[280, 92]} />
    <Row gap={4} size={[352, 34]} live>
      <Label name="lb_timeName" text="有效时间: " size={23} tone="sky" />
      <Label name="lb_time" text="8天" size={23} />
    </Row>
    <Label name="lb_getWay" size={23} width={352} />
    <Row name="attr" gap={4} size={[352, 34]} live>
      <Label name="lb_name" text="攻击力: " size={24} />
      <Label name="lb_value" text="+3%" size={25} tone="mint" />
    </Row>
  </Bubble>
);
