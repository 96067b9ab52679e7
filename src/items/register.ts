/*
 * Connects the item code to the rest of the program as soon as the module is loaded: it fills the
 * `items` room, registers handlers for messages 307, 308 and 310, and declares the bag's red dot.
 * Message handlers, room and dot all lead to `ItemManager`, so the bag's state has one owner.
 * `managers` holds the start and stop steps, which set up and tear down `HBManager` along with it.
 */
import type { Managers } from '../boot/managers';
import { NET_ATT } from '../data/attr/NetAtt';
import { isEquipment } from '../data/itemRows';
import { fillRoom } from '../kit/rooms';
import { onSuccess, registerHandlers } from '../net/netFun';
import type { ItemMsg } from '../net/proto/messages';
import { redDots } from '../ui/reddots/rules';
import type { BagDlg } from './BagDlg';
import type { ChooseItemDlg } from './ChooseItemDlg';
import type { CountDlg } from './CountDlg';
import { HBManager } from './HBManager';
import { ItemManager } from './ItemManager';
import type { NewItemDlg } from './NewItemDlg';
import type { StorageDlg } from './StorageDlg';

declare module '../ui/WindowParams' {
  interface Windows {
    ChooseItemDlg: ChooseItemDlg;
    UseRedbagDlg: CountDlg;
    ItemDropPop: CountDlg;
    ItemSplitDlg: CountDlg;
    BagDlg: BagDlg;
    StorageDlg: StorageDlg;
    NewItemDlg: NewItemDlg;
  }
}

/**
 * Asks for the instance on each call, because `stop` destroys it and a kept reference would
 * outlive it.
 */
const items = () => ItemManager.getInstance();

fillRoom('items', {
  getItemsInfo: (container) => ItemManager.getItemsInfo(container) ?? null,
  getAllItemCountById: (id) => ItemManager.getAllItemCountById(id),
  isShowRed: ItemManager.isShowRed,
  // An object with a `realId` key is passed on whole; anything else is reduced to its id.
  testBetterWearEquip: (item) =>
    ItemManager.testBetterWearEquip('realId' in item ? (item as ItemMsg) : item.id),
  checkItemUseByType: ItemManager.checkItemUseByType,
  setItemUserInfo: (record) => items().setItemUserInfo(record),
  try2UseItemById: (id) => ItemManager.try2UseItemById(id),
  getItemCountByIndex: () => ItemManager.getItemCountByIndex(),
  checkAutoUseExp: ItemManager.checkAutoUseExp,
  checkIsHBEquip: HBManager.checkIsHBEquip,
});

registerHandlers({
  // Takes failures too: a non-zero code, or code 0 without a reply, ends in `initFailed`.
  310: (code, reply) => {
    if (code === 0 && reply) items().initItemInfo(reply);
    else items().initFailed(code);
  },
  ...onSuccess({
    307: (reply) => items().itemChange(reply),
    308: ItemManager.doWearAndTakeOffCloth,
  }),
});

redDots({
  bag_red: {
    attrs: [NET_ATT.net_level, NET_ATT.net_zslevel],
    items: (id) => !isEquipment(id),
    // Asks only about occupied slots of the bag and stops at the first item that wants attention.
    isOn: () => ItemManager.getRealItems().some(({ id }) => !isEquipment(id) && ItemManager.isShowRed(id)),
  },
});

export const managers = {
  ItemManager: {
    start() {
      HBManager.init();
      // The bag may have come full.
      ItemManager.checkRecycleEquip();
    },
    stop() {
      HBManager.destroy();
      ItemManager.destroyInstance();
    },
  },
} satisfies Managers;
