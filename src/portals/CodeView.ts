/*
 * Sends a typed gift code to the server. refresh sets the heading, the portal's picture and one
 * cell for the coded gift; onTake trims the text, turns an empty one away without a request and
 * asks the server about the rest. Once accepted, the same code also goes to the portal's SDK.
 */
import { Button, EditBox, isValid } from '../engine';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { PLATFORM } from '../platform/PLATFORM';
import { PlatformManager } from '../platform/PlatformManager';
import { ItemCell } from '../ui/ItemCell';
import { MsgManager } from '../ui/messages/MsgManager';
import { CODED_GIFT, PortalView } from './PortalView';
import { redeem } from './publisherCode';

const pictures: Readonly<Record<string, string>> = {
  [PLATFORM.ku25]: 'plathezi_bg4',
  [PLATFORM.iqiyi]: 'plataqy_wx_bg',
  [PLATFORM.swjoy]: 'platswjoy_wx_bg',
};

/** Whoever follows a portal's account gets a code there, and a gift for it here. */
export class CodeView extends PortalView {
  readonly #ui = this.refs({ yqmEdit: EditBox, btnget: Button, cell: ItemCell });

  override refresh(): void {
    this.open('微信礼包', pictures[PlatformManager.pid] ?? 'plat_wx', '关注平台公众号，领取专属礼包码');
    this.#ui.cell.init(CODED_GIFT);
  }

  onTake(): void {
    const { yqmEdit, btnget } = this.#ui;
    const code = yqmEdit.string.trim();
    if (!code) {
      MsgManager.showErrorText('邀请码不能为空');
      return;
    }
    // The view may be gone by the time the answer arrives, so clearing the field is guarded; the
    // steps for the SDK and for xmh5 run regardless.
    const accepted = () => {
      PlatformManager.sdkSubmitGiftCode(code);
      if (isValid(this)) yqmEdit.string = '';
      if (PlatformManager.pid === PLATFORM.xmh5) redeem();
    };
    NetClient.ask(MsgId.C2S_893, { strValue: code }, accepted, btnget);
  }
}
