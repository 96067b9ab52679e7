/**
 * Two sample applications, with the server in strValue2 and the guild in strValue3, as the rows
 * read them.
 */
export default {
  msg: [
    { strValue: '沧浪门', strValue2: 'all_s4', strValue3: '沧浪门' },
    { strValue: '天下第一', strValue2: 'all_s9', strValue3: '天下第一' },
  ],
};
