/**
 * Example data of the dialog: the first socket of the first place.
 */
export default { place: 0, socket: 0 };
