/*
 * Builds an event page for the city entry of GREAT_EVENTS, which is handed to JueZhanShaChengView.
 * Two reward groups ask for three cells each. A plate at the bottom left stacks three texts, the
 * last of which holds the timer.
 */
import { JueZhanShaChengView } from '#src/activities/draws/JueZhanShaChengView';
import { GREAT_EVENTS } from '#src/sieges/greatEvents';
import { color, HudPlate, Rich, Txt, VBox } from '#theme';
import { TimerComp } from '#ui';
import { EventPage } from '../../../pieces/events';

export default () => (
  <EventPage
    view={<JueZhanShaChengView event={GREAT_EVENTS.city} />}
    rewards={[
      { title: '城主奖励', cell: 'reward', count: 3 },
      { title: '获胜奖励', cell: 'others', count: 3 },
    ]}
  >
    <HudPlate width={470} height={124} left={14} bottom={14}>
      <VBox left={20} top={14} gap={8}>
        <Rich name="text_info" width={430} align="left" />
        <Txt name="txt_guishu" />
        <Txt name="txt_time" as="strong" size={18} color={color.notice}>
          <TimerComp />
        </Txt>
      </VBox>
    </HudPlate>
  </EventPage>
);
