import { PlatYYFuliDlg } from '#src/portals/PlatYYFuliDlg';
import { HBox, HudPlate } from '#theme';
import { betweenIcons } from '../../../pieces/mainui';

export default () => (
  <HudPlate flow="row" height={112} padding={[0, 16]} anchorY={1}>
    <PlatYYFuliDlg canEsc={false} click2Top={false} />
    <HBox name="btnsNode" gap={betweenIcons()} height={92} />
  </HudPlate>
);
