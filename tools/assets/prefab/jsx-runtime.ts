import { type Children, type NodeProps, node, type SourceNode } from './node.ts';

// biome-ignore lint/suspicious/noExplicitAny: a block has whatever properties it declares.
type Block = (props: any) => Children;

/** A tag is a call: `<Button name="btn_ok" />` is `Button({ name: 'btn_ok' })`. `<node>` is a bare node. */
export function jsx(type: Block | 'node', props: NodeProps): Children {
  return type === 'node' ? node(props) : type(props);
}

export const jsxs = jsx;

export function Fragment(props: { children?: Children }): Children {
  return props.children;
}

export namespace JSX {
  export type Element = SourceNode;
  export type ElementType = Block | 'node';
  export interface ElementChildrenAttribute {
    children: Children;
  }
  export interface IntrinsicElements {
    node: NodeProps;
  }
}
