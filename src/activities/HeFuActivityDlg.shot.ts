/*
 * Exports acts that open the same dialog, each with a different activity id, beside a default
 * export of null.
 */
import type { Act } from '../tools/shots';

export default null;

export const shop: Act = ({ open }) => open('HeFuActivityDlg', 'hf_shangcheng');
export const pass: Act = ({ open }) => open('HeFuActivityDlg', 'hf_zhanling');
export const draws: Act = ({ open }) => open('HeFuActivityDlg', 'hf_choujiang');
export const bosses: Act = ({ open }) => open('HeFuActivityDlg', 'hf_kuanghuan');
