import type { Component, Type } from './component';
import { attempt } from './errors';
import { isValid, type Life } from './life';

type Method<T> = {
  [K in keyof T]: T[K] extends ((...args: any[]) => unknown) | undefined ? K : never;
}[keyof T] &
  string;

/** One entry in a control's list: whom to call, how, and what to hand over last. */
export class Handler {
  /** @internal The class that a prefab named; its nearest component above the control becomes the target. */
  _wanted: Type<Component> | null = null;

  constructor(
    public target: Life | null,
    readonly method: string | ((...args: any[]) => unknown),
    readonly data?: unknown,
  ) {}

  call(...args: unknown[]): void {
    const target = this.target as Record<string, any> | null;
    if (this.target && !isValid(this.target)) return;
    if (typeof this.method === 'function') this.method.call(target, ...args, this.data);
    else target?.[this.method](...args, this.data);
  }

  /** @internal */
  _copy(target: Life | null = this.target): Handler {
    const copy = new Handler(target, this.method, this.data);
    copy._wanted = this._wanted;
    return copy;
  }

  toString(): string {
    return `${this._wanted?.name ?? this.target?.constructor.name}.${String(this.method)}`;
  }
}

/** In a prefab: `click={on(BagDlg, 'onClick', '1')}`. */
export function on<T extends Component>(type: Type<T>, method: Method<T>, data?: unknown): Handler {
  const handler = new Handler(null, method, data);
  handler._wanted = type;
  return handler;
}

/** Calls a list that its own handlers may change. */
export function callAll(handlers: readonly Handler[], ...args: unknown[]): void {
  for (const handler of handlers.slice()) attempt(() => handler.call(...args), handler);
}
