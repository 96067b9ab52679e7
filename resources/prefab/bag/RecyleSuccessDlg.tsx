/*
 * Lays out the result of recycling: four lines of item and name, a checkbox to skip the popup for
 * this login, and a button with a countdown.
 */
import { Button, on } from '#engine';
import { RecyleSuccessDlg } from '#src/workshop/RecyleSuccessDlg';
import { Box, CheckBox, HBox, Item, MainButton, Popup, Txt, times, VBox, whole } from '#theme';
import { DialogLayer, TimerComp } from '#ui';

/**
 * The bg box and the confirm button call the same method, so both ways out run the same closing
 * code. The lines are named cell0 to cell3 and item0 to item3, an index pairing each item with its
 * text.
 */
export default () => (
  <Popup title="回收成功" width={400} grows padding={[20, 30]}>
    <RecyleSuccessDlg level={DialogLayer.PopDlg} />
    <Box name="bg" {...whole}>
      <Button click={on(RecyleSuccessDlg, 'onClickCloseBtn')} />
    </Box>
    <VBox gap={8} across="start">
      {times(4, (i) => (
        <HBox gap={12}>
          <Item name={`cell${i}`} size={48} />
          <Txt name={`item${i}`} as="strong" size={18} />
        </HBox>
      ))}
    </VBox>
    <CheckBox name="toggle" text="本次登录不再显示" check={on(RecyleSuccessDlg, 'onToggle')} />
    <MainButton name="btnOk" text="确定" width={150} click={on(RecyleSuccessDlg, 'onClickCloseBtn')}>
      <Txt name="time" as="count" right={12}>
        <TimerComp />
      </Txt>
    </MainButton>
  </Popup>
);
