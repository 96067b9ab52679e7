/** Looked up in the list: it would put itself away otherwise. */
export default { msg: { strValue: 's1.听雨', strValue2: '1001', strValue3: '50,46', endtime: 0 }, flg: 1 };
