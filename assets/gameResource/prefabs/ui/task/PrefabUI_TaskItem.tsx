/*
 * Adds two buttons to the shared task row, spreading ROW_BUTTON so that they start hidden in the
 * same spot as the row's own.
 */
import { Button } from '#prefab/blocks';
import { ROW_BUTTON, TaskRow } from './_TaskRow.tsx';

export default (
  <TaskRow name="PrefabUI_TaskItem" components={{ PrefabUI_TaskItem: {} }}>
    <Button name="btn_ad" kind="teal" text="观看" {...ROW_BUTTON} />
    <Button name="btn_share" kind="teal" text="分享" {...ROW_BUTTON} />
  </TaskRow>
);
