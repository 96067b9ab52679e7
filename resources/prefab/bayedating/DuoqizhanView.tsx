/*
 * Shows the flags entry of GREAT_EVENTS on the plain event page.
 */
import { GREAT_EVENTS } from '#src/sieges/greatEvents';
import { PlainEvent } from '../../pieces/events';

export default () => <PlainEvent event={GREAT_EVENTS.flags} />;
