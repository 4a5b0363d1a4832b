import { HomeSceneJson } from '#shell/tables/HomeSceneJson';

/** A monster's portrait as it looks in a land. */
export const enemyIcon = (id: number, scene: number): string => `enemyIcon_${id}_${HomeSceneJson.lookOf(scene, id)}`;
