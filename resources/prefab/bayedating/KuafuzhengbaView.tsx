/*
 * Shows the expedition entry of GREAT_EVENTS on the event page, without children.
 */
import { EventView } from '#src/sieges/EventView';
import { GREAT_EVENTS } from '#src/sieges/greatEvents';
import { EventPage } from '../../pieces/events';

export default () => <EventPage view={<EventView event={GREAT_EVENTS.expedition} />} />;
