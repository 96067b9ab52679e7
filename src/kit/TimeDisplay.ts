/** Patterns of durations. "MS" is hundredths of a second; bare numbers choose a pattern by the duration. */
export const TimeDisplay = {
  Display_None: '',
  Display_Test: 'DD天HH时MM分SS秒MS毫秒',
  /** Hours and minutes, below an hour minutes and seconds. */
  Display_1: '1',
  Display_2: 'HH:MM:SS',
  Display_3: 'MM:SS',
  Display_4: 'HH时MM分SS秒',
  /** Shows no time. */
  Display_5: '5',
  Display_6: 'DD:HH:MM:SS秒',
  Display_7: 'HH小时MM分钟SS秒',
  Display_8: 'MM分SS秒',
  Display_9: 'SS',
  Display_10: 'SS秒',
  DISPLAY_11: 'DD天HH时MM分SS秒',
  /** All from the largest unit on. */
  DISPLAY_D_OR_H: '1000',
  Display_100: 'HH时MM分',
  Display_101: 'MM分SS秒',
  /** The largest unit alone. */
  Display_Max: '1001',
} as const;
