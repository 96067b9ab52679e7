import { assets, isValid, Label, Sprite, SpriteFrame, type Texture } from '../engine';
import { MyLog } from '../kit/MyLog';
import type { Product } from '../platform/pay';
import { BaseDialog } from '../ui/BaseDialog';

interface Code {
  /** A PNG picture as text. */
  readonly qrcode?: string;
  readonly product?: Product;
}

/** A code that the player's phone reads to pay. `RechargeManager` closes it as soon as the order is paid. */
export class RechargeQrcodeDlg extends BaseDialog<Code> {
  readonly #ui = this.refs({ img_qrcode: Sprite, lb_rmb: Label });
  #picture: Texture | null = null;

  /** The player may be in the middle of paying. */
  override renew(): void {}

  override refresh(code: Code | null): void {
    const { qrcode, product } = code ?? {};
    const { lb_rmb } = this.#ui;
    if (qrcode)
      assets.textureFromBase64(qrcode).then(this.#show, () => MyLog.error('the code is no picture'));
    lb_rmb.node.active = !!product;
    if (product) lb_rmb.string = `￥${product.rmb}`;
  }

  override onDestroy(): void {
    this.#picture?.free();
  }

  readonly #show = (picture: Texture): void => {
    if (!isValid(this)) {
      picture.free();
      return;
    }
    this.#picture?.free();
    this.#picture = picture;
    this.#ui.img_qrcode.frame = new SpriteFrame(picture);
  };
}
