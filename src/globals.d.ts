// The few globals that every host has, declared by hand: the game compiles without the DOM library.
declare const console: {
  log(...data: unknown[]): void;
  info(...data: unknown[]): void;
  warn(...data: unknown[]): void;
  error(...data: unknown[]): void;
};
declare class TextDecoder {
  /**
   * With `fatal` set, malformed input throws a TypeError; without it, bad bytes become replacement
   * characters.
   */
  constructor(label?: string, options?: { fatal?: boolean });
  decode(input?: ArrayBufferView | ArrayBuffer): string;
}
declare class TextEncoder {
  encode(input?: string): Uint8Array<ArrayBuffer>;
}
declare const performance: { now(): number };
declare class MessageChannel {
  /**
   * Assigning `onmessage` also starts the port, so no `start` is declared.
   */
  readonly port1: { onmessage: (() => void) | null; close(): void };
  readonly port2: { postMessage(message: unknown): void };
}
declare function queueMicrotask(callback: () => void): void;
/**
 * The handle is a number in browsers and an object in Node, so it is good only for handing to
 * `clearTimeout`.
 */
declare function setTimeout(callback: () => void, ms?: number): unknown;
declare function clearTimeout(id: unknown): void;
interface ImportMeta {
  /**
   * Without `eager` each path maps to a loader; with it, to the loaded module itself.
   */
  glob<T = unknown>(
    pattern: string | string[],
    options?: { eager?: false; import?: string },
  ): Record<string, () => Promise<T>>;
  glob<T = unknown>(pattern: string | string[], options: { eager: true; import?: string }): Record<string, T>;
  readonly env: { readonly MODE: string; readonly DEV: boolean; readonly PROD: boolean };
}
