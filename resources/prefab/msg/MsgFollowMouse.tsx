import { MsgFollowMouseComp } from '#src/ui/messages/MsgFollowMouseComp';
import { HBox, Rich } from '#theme';
import { Band } from '../../pieces/messages';

export default () => (
  <HBox width={300} height={36} anchorX={0} along="center">
    <MsgFollowMouseComp />
    <Band />
    <Rich name="txtMsg" as="strong" size={18} outline />
  </HBox>
);
