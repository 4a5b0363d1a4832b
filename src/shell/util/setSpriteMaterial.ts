import { Component, type Material, type Node, Skeleton, setMaterial } from '#engine';

/** Index into the material list. */
export enum SpriteMaterialType {
  Normal = 0,
  Gray = 1,
  Add = 2,
  HightLight = 3,
  OutterGlow = 4,
  /** Applies to skeletons only. */
  HitWhite = 5,
}

const DEFAULT_MATERIALS: readonly Material[] = ['normal', 'grey', 'add', 'highlight', 'glow', 'white'];
let materials = DEFAULT_MATERIALS;

/** Placed once in the main scene. When it loads, its list becomes the one that `setSpriteMaterial` uses. */
export class PostProductionComponent extends Component {
  /** In the order of `SpriteMaterialType`. */
  spriteMaterials = DEFAULT_MATERIALS;

  override onLoad(): void {
    materials = this.spriteMaterials;
  }
}

/** Sets the material of every renderer on the target's node and its descendants. */
export function setSpriteMaterial(target: Node | Component, type = SpriteMaterialType.Normal): void {
  const node = target instanceof Component ? target.node : target;
  const material = materials[type] ?? 'normal';
  if (type !== SpriteMaterialType.HitWhite) setMaterial(node, material);
  else for (const skeleton of node.getAll(Skeleton)) skeleton.material = material;
}
