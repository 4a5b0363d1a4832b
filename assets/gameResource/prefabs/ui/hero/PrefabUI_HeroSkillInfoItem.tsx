/*
 * Wraps the shared StageRow in a root node of the same ROW size.
 */
import { ROW, StageRow } from './_StageRow.tsx';

export default (
  <node name="PrefabUI_HeroSkillInfoItem" size={ROW} components={{ PrefabUI_HeroSkillInfoItem: {} }}>
    <StageRow />
  </node>
);
