import { BaseDialog } from '../BaseDialog';

/** Takes every press while a mini game's own keyboard is up. */
export class BlockInputEventDlg extends BaseDialog {}
