import { HomeSceneJson } from '#shell/tables/HomeSceneJson';

/** Name of a monster's portrait in a scene. */
export const enemyIcon = (id: number, scene: number): string => `enemyIcon_${id}_${HomeSceneJson.lookOf(scene, id)}`;
