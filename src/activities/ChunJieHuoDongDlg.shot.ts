/*
 * Builds acts that open one dialog, each with another activity id.
 */
import type { Act } from '../tools/shots';

const tab =
  (id: string): Act =>
  ({ open }) =>
    open('ChunJieHuoDongDlg', id);

export const cards = tab('yy_xcsl_fp');
export const nian = tab('yy_xcsl_ns');
export const feast = tab('yy_xcsl_qc');
