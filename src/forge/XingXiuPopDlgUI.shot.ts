/**
 * Type 1 selects the exchange instead of the identification.
 */
export default { type: 1 };
