/*
 * Builds a popup with a scrolling grid of rewards. FlipReward sits on the 84-unit box next to its
 * item and a stamp, which starts inactive and so marks nothing at first.
 */
import { ChunJieRewardPop, FlipReward } from '#src/activities/draws/ChunJieFanPaiView';
import { Box, Item, Popup, Scroll, Stamp } from '#theme';
import { DialogLayer, List } from '#ui';

export default () => (
  <Popup title="奖励一览" width={470} height={430} fits>
    <ChunJieRewardPop level={DialogLayer.PopDlg} />
    <Scroll name="listget" left={30} right={30} top={72} bottom={24} flow="grid" gap={18} bar={10}>
      <List />
      <Box width={84} height={84}>
        <FlipReward />
        <Item name="ItemCell" size={76} />
        <Stamp name="ylq" active={false} scale={0.8} />
      </Box>
    </Scroll>
  </Popup>
);
