/*
 * Serves the treasury popup with a prize line, a description and two paid ways in, by diamonds or
 * by key, plus a confirm button. All three clicks go to TianGuanPopDlg.
 */
import { on } from '#engine';
import { TianGuanPopDlg } from '#src/bosses/towers/TianGuanPopDlg';
import { Box, HBox, Item, MainButton, Popup, Rich, SecondButton, Txt, VBox } from '#theme';

/**
 * The name btnOk is on the box around the confirm button, so a lookup by that name finds the
 * wrapper.
 */
export default () => (
  <Popup title="天宫宝库" width={440} grows>
    <TianGuanPopDlg />
    <HBox name="prize" gap={12}>
      <Txt text="恭喜获得" as="headline" />
      <Item name="cell" />
    </HBox>
    <Rich name="txtDesc" width={380} />
    <HBox name="ways" gap={28}>
      <VBox across="center" gap={6}>
        <Txt name="txtGold" as="strong" />
        <SecondButton name="btnGold" text="钻石进入" width={160} click={on(TianGuanPopDlg, 'onDiamonds')} />
      </VBox>
      <VBox across="center" gap={6}>
        <Txt name="txtKey" as="strong" />
        <MainButton name="btnKey" text="钥匙进入" width={160} click={on(TianGuanPopDlg, 'onKey')} />
      </VBox>
    </HBox>
    <Box name="btnOk" width={160} height={50}>
      <MainButton text="确定" width={160} click={on(TianGuanPopDlg, 'onOk')} />
    </Box>
  </Popup>
);
