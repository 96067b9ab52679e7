/** What is known of a window before it is loaded; layer and mute group come with its prefab. */
export interface WindowRow {
  /** The prefab, below "prefab/". */
  readonly path: string;
  /** Instead of it on the phone layout. */
  readonly pathM?: string;
  /** Instead of both in the alternative-layout edition. */
  readonly pathS?: string;
  /** Scale on the PC layout, where it is not the usual one. */
  readonly scale?: number;
}

/** By the name under which code and tables open it. */
export type WindowRows = Readonly<Record<string, WindowRow>>;
