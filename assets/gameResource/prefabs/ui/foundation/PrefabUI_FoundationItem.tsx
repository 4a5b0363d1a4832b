/*
 * Wraps the shared StepRow with the fund item's own component.
 */
import { StepRow } from './_StepRow.tsx';

export default <StepRow name="PrefabUI_FoundationItem" components={{ PrefabUI_FoundationItem: {} }} />;
