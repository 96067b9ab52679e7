/*
 * Fills the shared BossMaps layout for one kind of boss, supplying the challenge handler and some
 * extra nodes.
 */
import { on } from '#engine';
import { ShengShouBossView } from '#src/bosses/lists/ShengShouBossView';
import { Box, color, ItemCost, Txt } from '#theme';
import { Banner, BossMaps } from '../../pieces/bosses';

/**
 * The tip starts at 14 and the cost box spans 6 to 50, so they share one strip at the bottom and
 * there is room for one at a time.
 */
export default () => (
  <BossMaps
    go={on(ShengShouBossView, 'onChallenge')}
    more={
      <>
        <Banner />
        <Txt name="txtTip" as="note" color={color.second} left={14} right={14} bottom={14} align="center" />
        <Box name="boxCost" height={44} bottom={6}>
          <ItemCost name="cost" label="进入需要" add={on(ShengShouBossView, 'onBuy')} />
        </Box>
      </>
    }
  >
    <ShengShouBossView />
  </BossMaps>
);
