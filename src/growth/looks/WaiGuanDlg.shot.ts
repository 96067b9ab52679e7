/**
 * Numbers 0 to 5, matching the tabs of WaiGuanDlg in order.
 */
export default 0;
export const wings = 1;
export const footprints = 2;
export const artifacts = 3;
export const pets = 4;
export const swords = 5;
