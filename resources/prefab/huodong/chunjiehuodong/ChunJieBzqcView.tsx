/*
 * Shows ChunJieBzqcView on a dated poster page with no other content.
 */
import { ChunJieBzqcView } from '#src/activities/draws/infoViews';
import { PosterPage } from '../../../pieces/draws';

export default () => <PosterPage dated view={<ChunJieBzqcView />} />;
