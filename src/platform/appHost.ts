/** What an installed app's web view puts into the page before the game starts: `window.appHost`. */

export interface AppHost {
  /** Takes what the game tells: an event's name, and a JSON text or an empty one. */
  send(event: string, text: string): void;
  /** Hands over who hears what the app tells, in the same form. */
  listen(hear: (event: string, text: string) => void): void;
  /** Brings scripts and assets up to date; an app may come without. */
  readonly updates?: AppUpdates;
}

export interface AppUpdates {
  /** What the app was installed with; null when its manifest cannot be read. */
  readonly installed: { readonly version?: string } | null;
  /** Where files are looked for, the newest first. */
  searchPaths: readonly string[];
  /** Compares the manifests, and tells what it finds. */
  check(order: UpdateOrder): Update;
  /** Throws away all that was fetched. */
  clear(): void;
}

export interface UpdateOrder {
  readonly version: string;
  /** Address of the newest manifest. */
  readonly manifest: string;
  /** Below the app's writable folder. */
  readonly folder: string;
  /** Whether a file that has come may be used. */
  readonly verify: (content: Uint8Array, digest: string) => boolean;
  readonly tell: (news: UpdateNews) => void;
}

export interface Update {
  download(): void;
  /** It tells nothing any more. */
  release(): void;
}

export type UpdateNews =
  | { readonly kind: 'no-manifest' | 'manifest-failed' | 'up-to-date' | 'new-version' | 'finished' }
  | { readonly kind: 'progress'; readonly loaded: number; readonly total: number; readonly file?: string }
  | { readonly kind: 'failed' | 'file-failed'; readonly message: string };
