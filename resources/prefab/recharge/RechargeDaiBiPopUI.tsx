/*
 * Lets the player choose a recharge amount from preset buttons or type one, then confirm. A preset
 * passes its own number to onAmount, while typed digits are reported through onEnded.
 */
import { on } from '#engine';
import { AMOUNTS, RechargeDaiBiPopDlg } from '#src/commerce/RechargeDaiBiPopDlg';
import { Field, Grid, Input, MainButton, Popup, SecondButton } from '#theme';
import { DialogLayer } from '#ui';

/**
 * Four buttons take 4 × 116 + 3 × 10 = 494 of the 500 wide grid.
 */
export default () => (
  <Popup title="自选金额" width={560} grows>
    <RechargeDaiBiPopDlg level={DialogLayer.PopDlg} />
    <Grid name="nodes" columns={4} width={500} gap={10}>
      {AMOUNTS.map((yuan) => (
        <SecondButton text={`${yuan}元`} width={116} click={on(RechargeDaiBiPopDlg, 'onAmount', yuan)} />
      ))}
    </Grid>
    <Field label="金额（元）" room={100} height={48}>
      <Input
        name="inputPrice"
        digitsOnly
        maxLength={8}
        placeholder="输入金额"
        ended={on(RechargeDaiBiPopDlg, 'onEnded')}
      />
    </Field>
    <MainButton name="btn_ok" text="充值" width={180} click={on(RechargeDaiBiPopDlg, 'onOk')} />
  </Popup>
);
