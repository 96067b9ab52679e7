/*
 * Adds NoPlayDlg to the window types by declaration merging; it holds types only, so nothing runs
 * at load.
 */
import type { NoPlayDlg } from './auth/NoPlayDlg';

declare module '../ui/WindowParams' {
  interface Windows {
    NoPlayDlg: NoPlayDlg;
  }
}
