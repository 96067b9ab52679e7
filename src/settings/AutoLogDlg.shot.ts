/**
 * Sample report of five hours, with item counts from 12 to 60.
 */
export default {
  guajiTime: 5 * 3_600_000,
  killMonsterNum: 1284,
  deathNum: 2,
  shouyi: ['210001', '243001', '251401', '310001', '330001'].map((strValue, i) => ({
    strValue,
    intValue: 12 * (i + 1),
  })),
};
