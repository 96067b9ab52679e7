/*
 * Builds the shared activity window for the id touzi01 under a fixed title.
 */
import { ActivityWindow } from '../../pieces/activities';

export default () => <ActivityWindow title="超值投资" hdId="touzi01" />;
