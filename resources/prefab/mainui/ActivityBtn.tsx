/*
 * Puts the ActivityBtn component on the shared ActivityIcon piece.
 */
import { ActivityBtn } from '#src/hud/ActivityBtn';
import { ActivityIcon } from '../../pieces/mainui';

export default () => (
  <ActivityIcon>
    <ActivityBtn />
  </ActivityIcon>
);
