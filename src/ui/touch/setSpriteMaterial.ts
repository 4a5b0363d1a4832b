/*
 * Chooses how a node is drawn: the hit flash goes to a helper of its own, while the other types
 * are looked up as materials, with 'normal' as the fallback.
 */
import { Component, type Material, type Node, setMaterial } from '#engine';
import { Utility } from '#shell/util/Utility';

export enum SpriteMaterialType {
  Normal = 0,
  Gray = 1,
  Add = 2,
  HightLight = 3,
  OutterGlow = 4,
  /** Only skeletons flash. */
  HitWhite = 5,
}

/**
 * Indexed by the enum's value, so the order must match: Gray is 1 and gives 'grey'.
 */
const MATERIALS: readonly Material[] = ['normal', 'grey', 'add', 'highlight', 'glow'];

/** How everything on a node and below is drawn. */
export function setSpriteMaterial(target: Node | Component, type = SpriteMaterialType.Normal): void {
  const node = target instanceof Component ? target.node : target;
  if (type === SpriteMaterialType.HitWhite) Utility.setNodeHitWhite(node, true);
  else setMaterial(node, MATERIALS[type] ?? 'normal');
}
