/*
 * Opens the shared privilege window with side set to yellow.
 */
import { QqWindow } from '../../../pieces/portals';

export default () => <QqWindow title="黄钻特权" side="yellow" />;
