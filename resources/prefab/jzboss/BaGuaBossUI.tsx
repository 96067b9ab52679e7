/*
 * Hosts BaGuaBossView in the boss map layout, whose go action calls onChallenge.
 */
import { on } from '#engine';
import { BaGuaBossView } from '#src/bosses/lists/BaGuaBossView';
import { BossMaps } from '../../pieces/bosses';

export default () => (
  <BossMaps go={on(BaGuaBossView, 'onChallenge')}>
    <BaGuaBossView />
  </BossMaps>
);
