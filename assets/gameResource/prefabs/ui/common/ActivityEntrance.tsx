import { Badge, Entry, Label } from '#prefab/blocks';

/** The camp button of a small activity, with its remaining time. */
export default (
  <Entry
    name="ActivityEntrance"
    icon="activityMainIcon_10002"
    size={[92, 128]}
    components={{ ActivityEntrance: {} }}
    hidden
  >
    <Label name="lb_name" size={23} bottom={22} />
    <Label name="lb_time" size={20} tone="gold" bottom={0} />
    <Badge name="red" right={4} top={-4} hidden />
  </Entry>
);
