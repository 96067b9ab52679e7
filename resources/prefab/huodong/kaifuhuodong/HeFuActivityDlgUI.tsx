/*
 * Opens the activity window titled 合服活动 with the id hefuhd.
 */
import { ActivityWindow } from '../../../pieces/activities';

export default () => <ActivityWindow title="合服活动" hdId="hefuhd" />;
