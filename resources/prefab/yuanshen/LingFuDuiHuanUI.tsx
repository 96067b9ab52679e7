import { on } from '#engine';
import { LingFuDuiHuanView } from '#src/workshop/LingFuDuiHuanView';
import { Box, HBox, Item, MainButton, Panel, Pic, Rich, Shine, Txt, whole } from '#theme';

export default () => (
  <Panel {...whole}>
    <LingFuDuiHuanView />
    <Shine size={260} y={110} />
    <HBox y={110} gap={30}>
      <Item name="ItemCell" size={84} />
      <Pic frame="common/chevron" color="#D9A557" scale={1.6} />
      <Pic frame="common/pub_zuanshi_big" />
    </HBox>
    <Txt name="txt_tips" as="strong" size={20} outline y={-26} />
    <Box y={-76}>
      <Rich name="txt_num" />
    </Box>
    <MainButton name="btn" text="兑换" width={180} y={-130} click={on(LingFuDuiHuanView, 'onExchange')} />
  </Panel>
);
