import { KaiFuTeHuiView } from '#src/activities/packViews';
import { ActivityPage } from '../../../pieces/activities';

export default () => <ActivityPage view={<KaiFuTeHuiView />} />;
