/*
 * Ties the workshop to the rest of the client as a side effect of being imported. Answers of the
 * server and client events come in here and are passed on as events or to the functions that take
 * loot apart. The red dots are declared as data: each names what may change it, and a function
 * that works out anew whether it is lit. The dots for composing and advancing depend on materials
 * and on the player's attributes, those for red packets on one common event.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { ShortcutBtnType } from '../data/const/messages';
import { DialogName } from '../data/DialogName';
import { GlobalData } from '../data/player/GlobalData';
import { HBManager } from '../items/HBManager';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { NetClient } from '../net/NetClient';
import { onSuccess, registerHandlers } from '../net/netFun';
import { MsgId } from '../net/proto/MsgId';
import { LayerManager } from '../ui/LayerManager';
import { SysOpenManager } from '../ui/opening/SysOpenManager';
import { redDots } from '../ui/reddots/rules';
import { advanceItems, checkJinJieRed } from './advancing';
import { loadKinds, takeLootApart } from './autoDecompose';
import type { ComposeDlg } from './ComposeDlg';
import { canCompose, composeItems } from './composing';
import type { HBRechargeSuccessDlg } from './HBRechargeSuccessDlg';
import type { HBRecycleDlg } from './HBRecycleDlg';
import type { RecyleSuccessDlg } from './RecyleSuccessDlg';

/**
 * Merges the four windows into the shared interface, so that their names carry their types. Since
 * the dialogs are imported as types only, no dialog code is loaded from here.
 */
declare module '../ui/WindowParams' {
  interface Windows {
    HBRecycleDlg: HBRecycleDlg;
    HBRechargeSuccessDlg: HBRechargeSuccessDlg;
    ComposeDlg: ComposeDlg;
    RecyleSuccessDlg: RecyleSuccessDlg;
  }
}

registerHandlers(
  onSuccess({
    681: () => EventCenter.instance.emit(EventType.RECYCLE_SUCCESSFUL),
    1503: ({ intValue }) => {
      GlobalData.playerData.duiHuanCount = intValue;
      // Emitted after the count is stored, so that listeners read the new one.
      EventCenter.instance.emit(EventType.ZUANSHI_DUIHUAN);
    },
  }),
);

const growth = [NET_ATT.net_level, NET_ATT.net_zslevel];
const money = [NET_ATT.attr_money, NET_ATT.attr_bind_money];
const gold = [NET_ATT.attr_gold, NET_ATT.attr_bind_gold];
const events = [EventType.REDDOT_HBR_CHANGE];
/**
 * False both for a type that has no entry and for one whose entry is empty.
 */
const hasType = (type: number) => !!HBManager.getHBRecycleType(type)?.size;

for (const event of [EventType.CLIENT_INIT_OVER, EventType.CAME_BACK]) {
  EventCenter.instance.on(event, () => {
    // Asked for again each time the player comes back, but only once composing is open. S2C_324 is
    // also among the events of the two workshop dots.
    if (SysOpenManager.instance.isOpenById('so_hecheng')) NetClient.sendMsg(MsgId.C2S_324);
    loadKinds();
  });
}
EventCenter.instance.on(EventType.LOOT_TAKEN, takeLootApart);

redDots({
  hecheng: {
    system: 'so_hecheng',
    events: [MsgId.S2C_324],
    attrs: [...growth, ...money, ...gold],
    materials: composeItems,
    isOn: canCompose,
  },
  jinjie: {
    system: 'so_zbjinjie',
    events: [MsgId.S2C_324],
    attrs: [...growth, ...money],
    materials: advanceItems,
    isOn: () => checkJinJieRed().size > 0,
  },
  HongbaoDanjian: {
    events,
    // Type 0 also needs at least one configured row for the current day since the server opened;
    // the other two types do not.
    isOn: () => hasType(0) && ConfigManager.getHBRecycleByType(0, SvrTimeUtils.getOpenServerDay()).length > 0,
  },
  HongbaoTaozhuang: { events, isOn: () => hasType(1) },
  HongbaoXingzuo: { events, isOn: () => hasType(2) },
  hongbaoRecycle: { events, isOn: () => HBManager.HBRecyclable.size > 0, tell: showBubble },
});

/** A red packet flies in while something can be bought back. */
function showBubble(on: boolean): void {
  // Called with the new state of the hongbaoRecycle dot. While recharging is not open, a lit dot
  // adds no button, but one that goes out still removes it.
  const { HBRecycle } = ShortcutBtnType;
  const { HBRecycleDlg } = DialogName;
  const windows = LayerManager.instance;
  if (!on) windows.removeTipsShortcutBtn(HBRecycle);
  else if (SysOpenManager.isOpenRecharge())
    windows.addTipsByShortcutBtn(HBRecycle, () => windows.showDlg(HBRecycleDlg), HBRecycleDlg);
}
