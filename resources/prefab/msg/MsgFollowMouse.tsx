/*
 * Lays out a mouse-following message: text limited to LONGEST over a band, anchored by its left
 * edge.
 */
import { MsgFollowMouseComp } from '#src/ui/messages/MsgFollowMouseComp';
import { HBox, Rich } from '#theme';
import { Band, LONGEST } from '../../pieces/messages';

export default () => (
  <HBox width={300} padding={[4, 0]} anchorX={0} along="center">
    <MsgFollowMouseComp />
    <Band />
    <Rich name="txtMsg" as="strong" size={20} width={LONGEST} outline />
  </HBox>
);
