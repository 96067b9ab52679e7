import { PlatformManager } from '#src/platform/PlatformManager';
import { DuoqizhanProDlg } from '#src/sieges/DuoqizhanProDlg';
import { Bar, HudPlate, Rich } from '#theme';
import { DialogLayer } from '#ui';

/** Below the player, whose life and foes stay in sight. */
export default () => (
  <HudPlate width={320} height={76} y={PlatformManager.isMobileGame ? -105 : -132}>
    <DuoqizhanProDlg level={DialogLayer.Bottom} canEsc={false} />
    <Rich name="txtGuild" as="strong" outline y={15} />
    <Bar name="progress" tone="gold" width={280} height={20} y={-16} />
  </HudPlate>
);
