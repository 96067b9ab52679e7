/**
 * Sample result of a sale, in which index3 brings nothing.
 */
export default { index3: 0, index: 120, index2: 40, items: [{ strValue: '243003', intValue: 3 }] };
