/*
 * Opens the shared count dialog under a red-packet title.
 */
import { Count } from '../../pieces/count';

export default () => <Count title="使用红包" />;
