import { DuoqizhanProDlg } from '#src/sieges/DuoqizhanProDlg';
import { Bar, HudPlate, Rich } from '#theme';
import { DialogLayer } from '#ui';

/** In the upper half of the screen, so that the circle stays in sight. */
export default () => (
  <HudPlate width={320} height={76} y={170}>
    <DuoqizhanProDlg level={DialogLayer.Bottom} canEsc={false} />
    <Rich name="txtGuild" as="strong" outline y={15} />
    <Bar name="progress" tone="gold" width={280} height={20} y={-16} />
  </HudPlate>
);
