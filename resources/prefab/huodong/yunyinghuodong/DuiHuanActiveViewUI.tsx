/*
 * Uses the common exchange page as it stands, with no options passed.
 */
import { ExchangePage } from '../../../pieces/activities';

export default () => <ExchangePage />;
