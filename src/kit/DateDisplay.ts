/** Patterns of date texts: "mm" is the month, "MM" the minute. */
export const DateDisplay = {
  DISPLAY_1: 'YYYY年mm月DD日 HH时MM分SS秒',
  DISPLAY_2: 'HH:MM:SS',
  DISPLAY_3: 'YYYY-mm-DD',
  DISPLAY_4: 'YYYY年mm月DD日',
  DISPLAY_5: 'mm月DD日 HH:MM',
  DISPLAY_6: 'YYYY/mm/DD HH:MM:SS',
  DISPLAY_7: 'HH:MM',
  DISPLAY_8: 'mm月DD日 HH:MM',
  DISPLAY_10: 'YYYY-mm-DD HH:MM:SS',
  DISPLAY_11: 'YYYY/mm/DD/HH/MM/SS',
} as const;
