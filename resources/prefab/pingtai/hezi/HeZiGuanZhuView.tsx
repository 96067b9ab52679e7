/*
 * Exposes the shared code page as a view, without any options.
 */
import { CodePage } from '../../../pieces/portals';

export default () => <CodePage />;
