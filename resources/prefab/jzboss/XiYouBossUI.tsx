/*
 * Shows the common boss groups page for the rare kind.
 */
import { BossGroups } from '../../pieces/bosses';

export default () => <BossGroups kind="rare" />;
