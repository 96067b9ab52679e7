/**
 * Plain constants: a default pair of tab and subtab indices, and four named digit strings.
 */
export default { tab: 0, subtab: 2 };
export const rare = '1';
export const welfare = '2';
export const trigrams = '3';
export const underworld = '4';
