import { MainUIRoot } from './MainUIRoot';

/** The main interface for the edition with its own layout. */
export class MainUI_S extends MainUIRoot {}
