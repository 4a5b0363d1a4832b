/*
 * Makes node trees from prefabs or from existing nodes. For a prefab, `plan` resolves component
 * classes and assets once, `createNode` builds each instance from that plan, and `build` then
 * fills in the values that belong to one instance. For a node, `copyNode` first builds the twin
 * tree and `copy` then transfers the components' values, pointing references at the twins. Both
 * ways leave the settings in `_given`, whose keys tell a later copy which fields to take.
 */
import type { Component } from '../core/Component.ts';
import { Node } from '../core/Node.ts';
import { report } from '../core/report.ts';
import { Renderable } from '../draw/Renderable.ts';
import { isAddress } from './addresses.ts';
import { type ComponentType, components } from './components.ts';
import type { PrefabNode } from './formats.ts';
import { Prefab } from './Prefab.ts';

type Settings = Record<string, unknown>;

/** Creates a copy of a prefab, or of a node with its descendants. The copy has no parent. */
export function instantiate(source: Prefab | Node): Node {
  return source instanceof Prefab ? build(source) : copy(source);
}

// ---- prefabs ---------------------------------------------------------------------------------------------------------

/** A prefab node with its component classes and assets resolved, shared by all instances. */
interface Plan {
  data: PrefabNode;
  parts: Part[];
  children: Plan[];
}

interface Part {
  type: ComponentType;
  /** All settings, for `Component._given`. */
  given: object | undefined;
  /** Settings whose values all instances share. */
  settings: Settings;
  /** Settings that must be copied for each instance: node references, arrays and objects. */
  own: (readonly [key: string, value: unknown])[];
}

const NODE = 'node:';

function build(prefab: Prefab): Node {
  prefab._plan ??= plan(prefab, prefab.root);
  // Node references wait until the whole tree exists, since a path may lead to a node created
  // after the component: `node:box/lb_name` on the root is read before `box` is made.
  const waiting: [Component, Part][] = [];
  const root = createNode(prefab._plan as Plan, waiting);
  for (const [component, { own }] of waiting) {
    const fields = component as unknown as Settings;
    for (const [key, value] of own) fields[key] = forInstance(value, root);
  }
  return root;
}

function createNode({ data, parts, children }: Plan, waiting: [Component, Part][]): Node {
  const node = new Node(data.name);
  if (data.x || data.y) node.setPosition(data.x ?? 0, data.y ?? 0);
  if (data.width || data.height) node.setSize(data.width ?? 0, data.height ?? 0);
  // Here 0 is a real value that differs from the default, so the test is for undefined. An omitted
  // axis gets 1, or 0.5 for the anchor.
  if (data.scaleX !== undefined || data.scaleY !== undefined) node.setScale(data.scaleX ?? 1, data.scaleY ?? 1);
  if (data.anchorX !== undefined || data.anchorY !== undefined)
    node.setAnchor(data.anchorX ?? 0.5, data.anchorY ?? 0.5);
  if (data.angle) node.angle = data.angle;
  if (data.opacity !== undefined) node.opacity = data.opacity;
  if (data.color !== undefined) node.color = data.color;
  if (data.active === false) node.active = false;
  for (const part of parts) {
    const component = node.addComponent(part.type, part.settings);
    // These are the raw settings, with addresses unresolved; `fieldsOf` reads only their keys.
    component._given = part.given;
    if (part.own.length > 0) waiting.push([component, part]);
  }
  for (const child of children) node.add(createNode(child, waiting));
  return node;
}

function plan(prefab: Prefab, data: PrefabNode): Plan {
  const parts: Part[] = [];
  for (const { type: name, settings: given } of data.components ?? []) {
    const type = components.find(name);
    if (!type) {
      report(`prefab ${prefab.name}, node ${data.name}`, new Error(`no component is registered as ${name}`));
      // The node is still built without this component. As the plan is cached, later instances do
      // not report it again.
      continue;
    }
    // Addresses are replaced before the split, so `frame:textures/sword` becomes an asset that
    // instances share, while an array of frames or `node:box/lb_name` goes to `own`.
    const entries = Object.entries(given ?? {}).map(([key, value]) => [key, withAssets(value, prefab)] as const);
    const own = entries.filter(([, value]) => isPerInstance(value));
    const shared = entries.filter(([, value]) => !isPerInstance(value));
    parts.push({ type, given, settings: Object.fromEntries(shared), own });
  }
  return { data, parts, children: (data.children ?? []).map((child) => plan(prefab, child)) };
}

/**
 * Accepts only plain objects. Assets, nodes and other class instances fail the prototype test, so
 * `mapped` passes them on by reference instead of taking them apart.
 */
const isRecord = (value: unknown): value is Settings =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

const isPerInstance = (value: unknown): boolean =>
  Array.isArray(value) || isRecord(value) || (typeof value === 'string' && value.startsWith(NODE));

/** Deep-copies arrays and plain objects, passing every other value through `change`. */
function mapped(value: unknown, change: (value: unknown) => unknown): unknown {
  if (Array.isArray(value)) return value.map((one) => mapped(one, change));
  if (!isRecord(value)) return change(value);
  return Object.fromEntries(Object.entries(value).map(([key, one]) => [key, mapped(one, change)]));
}

const withAssets = (value: unknown, prefab: Prefab): unknown =>
  mapped(value, (one) => (typeof one === 'string' && isAddress(one) ? prefab.find(one) : one));

/**
 * Copies arrays and objects even when they contain no node address, which keeps instances from
 * sharing them.
 */
const forInstance = (value: unknown, root: Node): unknown =>
  mapped(value, (one) => (typeof one === 'string' && one.startsWith(NODE) ? nodeAt(root, one) : one));

/**
 * Follows a path from the root: `node:box/#2` is the third child of `box`, and `node:` alone is
 * the root itself.
 */
function nodeAt(root: Node, address: string): Node | null {
  const path = address.slice(NODE.length).replace(/\/$/, '');
  let node: Node | null = root;
  for (const step of path ? path.split('/') : []) {
    // After a step that finds nothing, `node` stays null through the remaining steps, and the
    // whole path is reported once.
    node = (step.startsWith('#') ? node?.children[Number(step.slice(1))] : node?.child(step)) ?? null;
  }
  if (!node) report(`prefab ${root.name}`, new Error(`it has no node ${path}`));
  return node;
}

// ---- nodes -----------------------------------------------------------------------------------------------------------

/** Copies a node with the current values of its components' settings and of its renderables' properties. */
function copy(source: Node): Node {
  const twins = new Map<unknown, Node>();
  const root = copyNode(source, twins);
  // Values that are not nodes of the copied tree, such as assets or nodes outside it, stay shared
  // with the source.
  const change = (value: unknown) => twins.get(value) ?? value;
  // A second pass, because a field can refer to a node anywhere in the tree and needs its twin to
  // exist.
  for (const [original, node] of twins) {
    (original as Node).components.forEach((from, i) => {
      // The index matches because `copyNode` adds the components in the order of the source.
      const to = node.components[i] as Component;
      const values = from as unknown as Settings;
      const settings: Settings = {};
      for (const key of fieldsOf(from)) {
        const value = values[key];
        settings[key] = typeof value === 'object' ? mapped(value, change) : value;
      }
      // `Object.assign` returns `to`, which is truthy, so this line sets the fields and then
      // stores `settings` as `_given`. A copy of the copy thus finds the same fields.
      to._given = Object.assign(to, settings) && settings;
      to.copyFrom?.(from);
    });
  }
  return root;
}

function copyNode(source: Node, twins: Map<unknown, Node>): Node {
  const node = new Node(source.name)
    .setPosition(source.x, source.y)
    .setScale(source.scaleX, source.scaleY)
    .setSize(source.width, source.height)
    .setAnchor(source.anchorX, source.anchorY);
  const { angle, opacity, color, active } = source;
  Object.assign(node, { angle, opacity, color, active });
  twins.set(source, node);
  // Added without settings; `copy` assigns the values once all twins exist.
  for (const component of source.components) node.addComponent(component.constructor as ComponentType);
  for (const child of source.children) node.add(copyNode(child, twins));
  return node;
}

const propertyCache = new Map<unknown, string[]>();
/**
 * Weak keys let a component be collected together with its list. The list is fixed at the first
 * copy, so keys added to `_given` later are not seen.
 */
const fieldCache = new WeakMap<Component, readonly string[]>();

/** The fields to copy. Cached per component, because lists copy the same row many times. */
function fieldsOf(component: Component): readonly string[] {
  let found = fieldCache.get(component);
  if (found) return found;
  const given = component._given ? Object.keys(component._given) : [];
  const look = component instanceof Renderable ? propertiesOf(component) : [];
  // The set removes names that are both given and a property, such as a setting with its own
  // getter and setter.
  found = [...new Set([...given, ...look, 'enabled'])];
  fieldCache.set(component, found);
  return found;
}

/** The properties of a renderable that have both a getter and a setter. */
function propertiesOf(component: Renderable): string[] {
  let fields = propertyCache.get(component.constructor);
  if (fields) return fields;
  fields = [];
  // Climbs from the component's own class to the one just below `Renderable`, so inherited
  // properties are found too. An overridden one can be listed twice; `fieldsOf` removes the
  // duplicate.
  for (let type = Object.getPrototypeOf(component); type !== Renderable.prototype; type = Object.getPrototypeOf(type)) {
    for (const [name, { get, set }] of Object.entries(Object.getOwnPropertyDescriptors(type))) {
      if (get && set && !name.startsWith('_')) fields.push(name);
    }
  }
  // The walk stops before `Renderable` itself, so this name is added by hand.
  fields.push('material');
  propertyCache.set(component.constructor, fields);
  return fields;
}
