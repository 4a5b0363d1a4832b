/*
 * Binds the shared step row to the component of this pass.
 */
import { StepRow } from '../foundation/_StepRow.tsx';

export default <StepRow name="PrefabUI_WuhuiZhanlingItem" components={{ PrefabUI_SubActivityZhanlingItem: {} }} />;
