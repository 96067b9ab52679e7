/*
 * Sample texts for the tooltip, and an act that opens a window and then rests the mouse near a far
 * corner of the screen.
 */
import { input, screen } from '../../engine';
import type { Act } from '../../tools/shots';

export default '<color=#ffac00>元宝</color>\n可在商城中购买物品，也可与其他玩家交易。';
export const money = { content: 'money' };
export const exp = { content: 'exp', maxWidth: 260 };

/** Beside the pointer, in a corner of the screen. */
export const corner: Act = async ({ open, wait }) => {
  const { node } = await open('RuleDlg', { msg: '…' });
  node.setPosition(screen.halfWidth - 310, screen.halfHeight - 250);
  input.pointer('move', {
    id: 0,
    mouse: true,
    x: (screen.width - 60) * screen.scale,
    y: (screen.height - 60) * screen.scale,
  });
  // Longer than the 0.3 seconds a tooltip waits before it is seen.
  await wait(0.6);
};
