/*
 * Takes the shared task row and adds a tag for special tasks, which stays hidden until it is
 * needed.
 */
import { Tag } from '#prefab/blocks';
import { TaskRow } from '../task/_TaskRow.tsx';

export default (
  <TaskRow name="PrefabUI_WuhuiTaskItem" components={{ PrefabUI_SubActivityTaskItem: {} }}>
    <Tag name="nd_special" text="幸运任务" font={17} size={[92, 34]} angle={0} left={12} top={-11} hidden />
  </TaskRow>
);
