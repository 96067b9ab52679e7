/** A sword that the player does not own. */
export default { id: 'E3001', count: 1 };
