/*
 * Opens the shared count dialog under a discard title.
 */
import { Count } from '../../pieces/count';

export default () => <Count title="丢弃" />;
