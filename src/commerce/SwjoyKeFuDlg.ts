/*
 * Draws a portal's contact card according to `shunwangVipLv`. The first entry of `cards` whose
 * `from` is not above the level supplies title, head, code and text: level 5 takes the first, 3
 * the second and 1 the last.
 */
import { DownLoadUtils } from '../data/files/DownLoadUtils';
import { RichText, Sprite } from '../engine';
import { PlatformManager } from '../platform/PlatformManager';
import { BaseDialog } from '../ui/BaseDialog';

/** From which level at the portal on; the highest first. */
const cards = [
  {
    from: 4,
    title: 3,
    head: 2,
    code: 2,
    text: '<color=#ffffff>QQ扫描<color=#00ff00>右侧二维码</color>添加~</color>',
  },
  {
    from: 2,
    title: 2,
    head: 1,
    code: 1,
    text: '<color=#ffffff>微信扫描<color=#00ff00>右侧二维码</color>添加~</color>',
  },
  {
    from: Number.NEGATIVE_INFINITY,
    title: 1,
    head: 1,
    code: 0,
    text: '<color=#ffffff>再累计充值<color=#00ff00>500元</color>解锁联系方式</color>',
  },
] as const;

const picture = (name: string) => DownLoadUtils.getImgUrl(`platimg/plat_swjoy_${name}`, 'png');

/** The contact that a portal gives its players, by their level there. */
export class SwjoyKeFuDlg extends BaseDialog {
  readonly #ui = this.refs({ img_head: Sprite, img_title: Sprite, img_qrcode: Sprite, txtDesc: RichText });

  override refresh(): void {
    // The last entry reaches down to minus infinity, so even the lowest level finds a card. A new
    // entry has to go above it, in falling order of `from`.
    const { title, head, code, text } = cards.find(({ from }) => PlatformManager.shunwangVipLv >= from)!;
    const { img_head, img_title, img_qrcode, txtDesc } = this.#ui;
    this.loadRemoteImg(picture(`title${title}`), img_title);
    this.loadRemoteImg(picture(`head${head}`), img_head);
    // Code 0 stands for no picture: the node is hidden and nothing is loaded.
    img_qrcode.node.active = code > 0;
    if (code) this.loadRemoteImg(picture(`chat${code}`), img_qrcode);
    txtDesc.string = text;
  }
}
