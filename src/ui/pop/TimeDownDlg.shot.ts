/*
 * Sample parameters for a countdown of 30 seconds, without a callback.
 */
import { TimeDisplay } from '../../kit/TimeDisplay';

export default { msg: '{0}后青岳争霸活动开始！', time: 30_000, timeDisplay: TimeDisplay.Display_10 };
