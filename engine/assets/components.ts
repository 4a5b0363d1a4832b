/*
 * Maps the component names in prefab data to classes. Register a class before the first
 * `instantiate` of a prefab that names it, because `plan` is cached.
 */
import type { Component } from '../core/Component.ts';

export type ComponentType = new () => Component;

/** Component classes by the names that prefabs use. */
class Components {
  private readonly types = new Map<string, ComponentType>();

  register(types: Record<string, ComponentType>): void {
    for (const [name, type] of Object.entries(types)) this.types.set(name, type);
  }

  find(name: string): ComponentType | undefined {
    return this.types.get(name);
  }
}

export const components = new Components();
