/*
 * Opens the shared privilege window with side set to rights.
 */
import { QqWindow } from '../../../pieces/portals';

export default () => <QqWindow title="大玩咖特权" side="rights" />;
