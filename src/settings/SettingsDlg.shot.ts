/**
 * Exports null by default and four short texts, '1' to '4'.
 */
export default null;
export const protection = '1';
export const combat = '2';
export const drops = '3';
export const keys = '4';
