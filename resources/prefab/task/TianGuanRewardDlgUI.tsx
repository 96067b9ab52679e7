/*
 * Shows today's vault prizes in a small popup, with the same prize list as the vault window and a
 * line below it.
 */
import { TianGuanRewardDlg } from '#src/bosses/towers/TianGuanRewardDlg';
import { color, Popup, Txt } from '#theme';
import { Prizes } from '../../pieces/vault';

export default () => (
  <Popup title="今日大奖" width={506} height={364}>
    <TianGuanRewardDlg />
    <Prizes name="list" left={22} right={22} top={66} bottom={58} />
    <Txt name="txtLeft" as="strong" color={color.notice} bottom={22} />
  </Popup>
);
