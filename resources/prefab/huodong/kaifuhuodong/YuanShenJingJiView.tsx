/*
 * Shows YuanShenJingJiView on an activity page with no other content.
 */
import { YuanShenJingJiView } from '#src/activities/progressViews';
import { ActivityPage } from '../../../pieces/activities';

export default () => <ActivityPage view={<YuanShenJingJiView />} />;
