/*
 * Places a HUD plate on the bottom layer that ignores Esc and stays there when clicked. btnsNode
 * starts empty for its icon buttons.
 */
import { PlatYYFuliDlg } from '#src/portals/PlatYYFuliDlg';
import { HBox, HudPlate } from '#theme';
import { DialogLayer, InFront } from '#ui';
import { betweenIcons } from '../../../pieces/mainui';

export default () => (
  <HudPlate flow="row" height={112} padding={[0, 16]} anchorY={1}>
    <PlatYYFuliDlg level={DialogLayer.Bottom} canEsc={false} click2Top={false} />
    <InFront />
    <HBox name="btnsNode" gap={betweenIcons()} height={92} />
  </HudPlate>
);
