/*
 * Shows HunHuanBaZheView on a poster page, without the dated option.
 */
import { HunHuanBaZheView } from '#src/activities/draws/infoViews';
import { PosterPage } from '../../../pieces/draws';

export default () => <PosterPage view={<HunHuanBaZheView />} />;
