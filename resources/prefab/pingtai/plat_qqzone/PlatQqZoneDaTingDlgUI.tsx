/*
 * Opens the shared privilege window with side set to zone.
 */
import { QqWindow } from '../../../pieces/portals';

export default () => <QqWindow title="空间礼包" side="zone" />;
