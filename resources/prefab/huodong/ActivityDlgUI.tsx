/*
 * Opens the activity window titled 开服活动 with the id huodong01.
 */
import { ActivityWindow } from '../../pieces/activities';

export default () => <ActivityWindow title="开服活动" hdId="huodong01" />;
