/*
 * Opens the shared privilege window with side set to hall.
 */
import { QqWindow } from '../../../pieces/portals';

export default () => <QqWindow title="大厅特权" side="hall" />;
