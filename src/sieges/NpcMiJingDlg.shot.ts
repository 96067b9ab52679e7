/**
 * Opens the dialog with npc 6301001, whose name becomes the title.
 */
export default { par2: '6301001' };
