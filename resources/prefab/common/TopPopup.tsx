/*
 * A question over a full-screen shade. Both answers call the same handler, and there is no close
 * button.
 */
import { on } from '#engine';
import { TopPopup } from '#src/ui/pop/TopPopup';
import { Box, Shade, whole } from '#theme';
import { Question } from '../../pieces/question';

export default () => (
  <Box {...whole}>
    <TopPopup />
    <Shade />
    <Question ok={on(TopPopup, 'onClick')} cancel={on(TopPopup, 'onClick')} stacked close={false} />
  </Box>
);
