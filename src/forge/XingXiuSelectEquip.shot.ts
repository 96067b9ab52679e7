/**
 * Lists the pieces that can be chosen for place 0.
 */
export default { place: 0 };
