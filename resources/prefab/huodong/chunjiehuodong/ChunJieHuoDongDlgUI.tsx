/*
 * Opens the activity window titled 新春活动 with the id yy_xcsl.
 */
import { ActivityWindow } from '../../../pieces/activities';

export default () => <ActivityWindow title="新春活动" hdId="yy_xcsl" />;
