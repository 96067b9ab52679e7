/** Panels that only tell of something, and may lead there. */
import { DialogName } from '../../data/DialogName';
import { GlobalData } from '../../data/player/GlobalData';
import { MapManager } from '../../play/MapManager';
import { closeOnLeaving } from '../../play/travel';
import { fillCells, itemsOf } from '../../ui/cells';
import { ItemCell } from '../../ui/ItemCell';
import { MsgManager } from '../../ui/messages/MsgManager';
import { ActiveManager } from '../ActiveManager';
import type { ActivityPars } from '../ActivityDlg';
import { ActivityView } from '../ActivityView';
import { datesOf } from '../schedule';

/** Its text and picture say it all, and a button leads on where the row names one. */
export class HunHuanBaZheView extends ActivityView {
  protected override requestRes(): void {}
  protected override draw(): void {}
}

export class BossKuangHuanView extends HunHuanBaZheView {
  protected override picture = 'bg/hefu_kuanghuan.jpg';
}

/** Of the festival. */
export class ChunJieBzqcView extends HunHuanBaZheView {
  override refresh(pars: ActivityPars): void {
    super.refresh(pars);
    this.countDown(null);
    this.page.txtTotal.string = datesOf(pars.data);
  }
}

const NIAN = 'yy_xcsl_nianshou';
const NIAN_MAP = '6501';
const NIAN_REBIRTH = 15;

/** The beast of the new year, which comes from time to time. */
export class ChunJieNianShouView extends ChunJieBzqcView {
  readonly #ui = this.refs({ cell: [ItemCell] });

  override refresh(pars: ActivityPars): void {
    super.refresh(pars);
    fillCells(this.#ui.cell, itemsOf(pars.data.showreward));
  }

  onEnter(): void {
    if (GlobalData.playerData.zsLevel < NIAN_REBIRTH) MsgManager.showErrorText('15转可进入');
    else if (!ActiveManager.instance.activeIsOpen(NIAN)) MsgManager.showErrorText('活动尚未开启');
    else {
      MapManager.getInstance().enterMap(NIAN_MAP);
      closeOnLeaving(DialogName.ChunJieHuoDongDlg);
    }
  }
}
