/*
 * Tells the player how many yuan he still has to recharge for a contact of his own, and shows that
 * contact once the sum is reached. `#draw` runs on refresh and when the watched attribute changes,
 * so an open window can turn over by itself; the backdrop is loaded on refresh only. Text, code
 * picture and button all follow the same sum from `missing`.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import type { RowOf } from '../data/config/rows';
import { DownLoadUtils } from '../data/files/DownLoadUtils';
import { GlobalData } from '../data/player/GlobalData';
import { Label, Node, RichText, Sprite } from '../engine';
import { HttpUtils } from '../net/HttpUtils';
import { BaseDialog } from '../ui/BaseDialog';
import { CmdUtils } from '../ui/CmdUtils';
import { copyContact } from '../ui/copyText';

type KeFuRow = RowOf<'KeFuData'>;

/** Yuan that are missing until the platform's own contact is shown. */
const missing = ({ recharge }: KeFuRow): number =>
  recharge - Math.floor(GlobalData.playerData.rechargeRmb / 100);

/** Whoever has recharged enough gets a contact of his own. */
export class SuperVipDlg extends BaseDialog {
  readonly #ui = this.refs({ bg: Sprite, txt: RichText, btnget: Node, btnTxt: Label, imgqcode: Sprite });

  override onLoad(): void {
    super.onLoad();
    this.watch([NET_ATT.attr_ZRMB], this.#draw);
  }

  override refresh(): void {
    const row = ConfigManager.getKeFuInfo();
    if (row?.img) this.loadRemoteImg(backdrop(row.img), this.#ui.bg);
    this.#draw();
  }

  #draw(): void {
    const row = ConfigManager.getKeFuInfo();
    const { txt, btnget, btnTxt, imgqcode } = this.#ui;
    // The sum paid is kept in hundredths of a yuan and rounded down: with 500 asked for and 49,950
    // paid, 1 yuan is left.
    const rest = row ? missing(row) : 0;
    // Without a row `rest` is 0 as well, so the row has to be tested too.
    const isReached = !!row && rest <= 0;
    imgqcode.node.active = isReached && !!row.qcode;
    if (isReached && row.qcode) this.loadRemoteImg(backdrop(row.qcode), imgqcode);
    btnget.active = !!row && (!isReached || !!row.btndesc);
    btnTxt.string = isReached ? row.btndesc : '前往充值';
    txt.string = isReached ? row.desc : row ? `再充值<color=#00FF00>${rest}元</color>即可添加专属客服` : '';
  }

  onBtnBuy(): void {
    const row = ConfigManager.getKeFuInfo();
    if (!row) return;
    const contact = row.weixin || row.qq;
    // The sum is worked out anew at the press. After that a page to open goes before a contact to
    // copy, and with neither nothing happens.
    if (missing(row) > 0) CmdUtils.showRecharge();
    else if (row.url) HttpUtils.openWebUrl(row.url);
    else if (contact) copyContact(contact);
  }
}

/** A file, with its ending. */
const backdrop = (file: string) => DownLoadUtils.getImgUrl(`bg/${file}`);
