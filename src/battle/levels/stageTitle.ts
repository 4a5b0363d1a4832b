import { StageJson } from '#shell/tables/StageJson';
import { Language } from '#shell/text/Language';

/** A chapter's name in the player's language. */
export const stageName = (stage: number): string => Language.getStrByStr(StageJson.getData(stage)?.name ?? '');

/** Its number and name: "3.蘑菇森林". */
export const stageTitle = (stage: number): string => `${stage}.${stageName(stage)}`;
