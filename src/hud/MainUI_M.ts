import { MainUIRoot } from './MainUIRoot';

/** The main interface for touch. */
export class MainUI_M extends MainUIRoot {}
