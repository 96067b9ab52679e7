/** What many windows ask about the game itself; each subject has a file of its own. */
export * as GameUtils from './GameUtils.all';
