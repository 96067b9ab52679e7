/*
 * Lays out the upgrade window of one item: its level, its attribute steps and the price of the
 * next level. The footer and the maximum-level text share the bottom edge, so they are meant to
 * take turns.
 */
import { on } from '#engine';
import { LongmianDlg } from '#src/growth/body/LongmianDlg';
import { Box, Footer, HBox, Item, ItemCost, MainButton, Panel, Steps, Txt, VBox, Window } from '#theme';

/**
 * Panel width: 500 less 24 on both sides.
 */
const WIDTH = 452;

export default () => (
  <Window title="龙冕" width={500} height={560}>
    <LongmianDlg />
    <HBox left={24} top={82} gap={16}>
      <Item name="cell" size={76} />
      <VBox gap={4}>
        <Txt name="txtLevel" as="headline" />
        <Box name="inactive" width={80} height={22}>
          <Txt as="note" text="尚未激活" left={0} />
        </Box>
      </VBox>
    </HBox>
    <Panel left={24} right={24} top={176} bottom={88}>
      <Steps name="attributes" width={WIDTH - 24} left={12} right={12} top={12} bottom={12} />
    </Panel>
    <Footer name="step">
      <HBox left={0}>
        <ItemCost name="cost" />
      </HBox>
      <MainButton name="btnUp" text="升级" click={on(LongmianDlg, 'onUp')} />
    </Footer>
    <Txt name="imgMax" as="headline" text="已达最高等级" bottom={32} />
  </Window>
);
