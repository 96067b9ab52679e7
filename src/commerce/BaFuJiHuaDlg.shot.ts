/**
 * Two tab numbers, counted from 1 as `BaFuJiHuaDlg.refresh` takes them.
 */
export default 1;
export const rebates = 5;
