import type { BaseDialog } from './BaseDialog';
import type { CommonPop } from './pop/CommonPop';
import type { HelpDlg } from './pop/HelpDlg';
import type { RuleDlg } from './pop/RuleDlg';
import type { TimeDownDlg } from './pop/TimeDownDlg';
import type { TipsDlg } from './tips/TipsDlg';
import type { WindowName } from './windows';

/**
 * The classes of all windows that are opened with something: what their `refresh` takes, whoever opens them hands over.
 * These are the floor's; every feature adds its own in its `register.ts`.
 */
export interface Windows {
  CommonPop: CommonPop;
  HelpDlg: HelpDlg;
  RuleDlg: RuleDlg;
  TimeDownDlg: TimeDownDlg;
  TipsDlg: TipsDlg;
}

/** A name that stands in the code is in the registry. Tables and links may bring any, and so may `showDlg<string>(…)`. */
export type KnownWindow<Name extends string> = string extends Name ? string : WindowName;

export type WindowOf<Name extends string> = Name extends keyof Windows ? Windows[Name] : BaseDialog;

/** What a window is opened with; anything, where only a table knows which one it is. */
export type WindowParams<Name extends string> = string extends Name
  ? any
  : Name extends keyof Windows
    ? Parameters<Windows[Name]['refresh']>[0]
    : null;

/** It may be left out where the window copes with null. */
export type Opening<Name extends string> =
  null extends WindowParams<Name>
    ? [params?: WindowParams<Name>, otherwise?: () => void]
    : [params: WindowParams<Name>, otherwise?: () => void];
