/*
 * Shows an exchange as a picture, an item, an arrow and a shining diamond in one line at y = 100,
 * with texts and the button that calls `onExchange` below.
 */
import { on } from '#engine';
import { LingFuDuiHuanView } from '#src/workshop/LingFuDuiHuanView';
import { Box, color, Item, MainButton, Panel, Pic, Rich, Shine, Txt, whole } from '#theme';

/**
 * The shine and the diamond share x = 110, y = 100; move them together.
 */
export default () => (
  <Panel {...whole}>
    <LingFuDuiHuanView />
    <Item name="ItemCell" size={84} x={-130} y={100} />
    <Pic frame="common/chevron" color={color.gilt} size={34} x={-20} y={100} />
    <Shine size={260} x={110} y={100} />
    <Pic frame="common/pub_zuanshi_big" size={84} x={110} y={100} />
    <Txt name="txt_tips" as="strong" size={20} outline y={-26} />
    <Box y={-76}>
      <Rich name="txt_num" />
    </Box>
    <MainButton name="btn" text="兑换" width={180} y={-130} click={on(LingFuDuiHuanView, 'onExchange')} />
  </Panel>
);
