import type { Asset } from '../assetKinds';
import type { Component } from '../component';
import type { Node } from '../node';

/** What a prefab is written in: nodes, components on them, and functions that give more of both. */
export interface Element {
  readonly type: 'node' | (new () => Component) | ((props: any) => Child) | null;
  readonly props: Readonly<Record<string, unknown>>;
}
export type Child = Element | null | undefined | false | '' | readonly Child[];

export const Fragment = null;

export function jsx(type: Element['type'], props: Record<string, unknown>): Element {
  return { type, props };
}
export const jsxs = jsx;
export const jsxDEV = jsx;

type NodeField =
  | 'name'
  | 'data'
  | 'active'
  | 'zIndex'
  | 'blockInput'
  | 'x'
  | 'y'
  | 'scale'
  | 'scaleX'
  | 'scaleY'
  | 'angle'
  | 'width'
  | 'height'
  | 'anchorX'
  | 'anchorY'
  | 'opacity'
  | 'layer';
export type NodeProps = Partial<Pick<Node, NodeField>> & { children?: Child };

/** Prefabs name what is loaded by a text: "sheet/frame". */
type Given<V> = V | (NonNullable<V> extends Asset ? string : never);

/** A component's own public fields; methods and what every component has are left out. */
type Fields<T> = {
  [K in keyof T as K extends keyof Component
    ? never
    : T[K] extends (...args: any[]) => unknown
      ? never
      : K]?: Given<T[K]>;
} & { enabled?: boolean };

export declare namespace JSX {
  type Element = import('./jsx-runtime').Element;
  type ElementType = import('./jsx-runtime').Element['type'];
  type ElementClass = Component;
  interface IntrinsicElements {
    node: NodeProps;
  }
  interface ElementChildrenAttribute {
    children: unknown;
  }
  type LibraryManagedAttributes<C, P> = C extends new () => infer T
    ? T extends Component
      ? Fields<T>
      : P
    : P;
}
