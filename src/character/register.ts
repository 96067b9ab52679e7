/*
 * Ties server replies about titles and clothes to the player's data, the map and the red dots. A
 * reply is first stored in the player's data and only then announced by an event, so that
 * listeners read the new state. Titles of others skip that data and go straight to their thing on
 * the map. The work is done on import: the handlers and the dots register themselves at the
 * bottom.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { joinTitles } from '../data/attr/titleSlots';
import { ThingType } from '../data/const/ThingConst';
import { GlobalData } from '../data/player/GlobalData';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { onReply, onSuccess, registerHandlers } from '../net/netFun';
import type { Int2Str2Msg } from '../net/proto/messages';
import { redDots } from '../ui/reddots/rules';
import { ThingManager } from '../world/things/ThingManager';
import type { ChangeNameDlg } from './ChangeNameDlg';
import type { ClothespressDescDlg } from './ClothespressDescDlg';
import type { ClothespressDlg } from './ClothespressDlg';
import type { FashionQiangHuaDlg } from './FashionQiangHuaDlg';
import type { RoleDlg } from './RoleDlg';
import type { RoleOtherDlg } from './RoleOtherDlg';
import type { SixEquipDlg } from './SixEquipDlg';
import { LookKind, Wardrobe } from './Wardrobe';

/**
 * Adds these windows to the shared list of types by name. The classes are imported as types alone,
 * so this loads none of them.
 */
declare module '../ui/WindowParams' {
  interface Windows {
    ChangeNameDlg: ChangeNameDlg;
    ClothespressDlg: ClothespressDlg;
    ClothespressDescDlg: ClothespressDescDlg;
    FashionQiangHuaDlg: FashionQiangHuaDlg;
    RoleDlg: RoleDlg;
    RoleOtherDlg: RoleOtherDlg;
    /**
     * This window and the next share one class and differ by name.
     */
    SpecialEquipDlg: SixEquipDlg;
    PanGuFuEquipDlg: SixEquipDlg;
  }
}

/** The record of the player has changed: what he wears over his head, too. */
function titlesChanged(): void {
  // The thing may not be on the map yet; the event goes out all the same.
  ThingManager.instance.getThing(GlobalData.selfId)?.updateAttValue(NET_ATT.net_title);
  EventCenter.instance.emit(EventType.TITLE_CHANGE);
}

/** Of another player, or of a hero, who wears titles without slots. */
function showTitle({ strValue: id, intValue: status, intValue2: slot, strValue2: title }: Int2Str2Msg): void {
  const thing = ThingManager.instance.getThing(id);
  if (!thing) return;
  const worn = thing.getData().getString(NET_ATT.net_title);
  // Splitting an empty string would give one empty title, hence the check.
  const titles = worn ? worn.split(',') : [];
  const isWorn = status === 1;
  // A hero's title is removed before it is appended, so it cannot appear twice: putting on 5 over
  // "5,7" gives "7,5", and taking 5 off gives "7". For others the slot decides, and an empty title
  // stands for taking it off.
  const next =
    thing.type === ThingType.THING_HERO
      ? [...titles.filter((other) => other !== title), ...(isWorn ? [title] : [])].join(',')
      : joinTitles([[slot, isWorn ? title : '']], titles);
  thing.setAttValue(NET_ATT.net_title, next);
}

registerHandlers({
  ...onReply({
    671: (reply) => {
      if (reply.id === GlobalData.selfId) GlobalData.playerData.getNewTitle(reply);
      titlesChanged();
    },
    672: (reply) => {
      GlobalData.playerData.setTitleStatus(reply);
      titlesChanged();
    },
    673: showTitle,
    674: (reply) => {
      GlobalData.playerData.delTitle(reply);
      titlesChanged();
    },
    // Keeps the whole reply under its strValue, replacing the one before. The event also belongs
    // to the red dots below.
    2591: (reply) => {
      GlobalData.playerData.yichuStrength.set(reply.strValue, reply);
      EventCenter.instance.emit(EventType.YICHU_LV_CHANGE);
    },
  }),
  ...onSuccess({
    863: (reply) => {
      GlobalData.playerData.fashionChange(reply);
      EventCenter.instance.emit(EventType.FASHION_CHANGE);
    },
  }),
});

/**
 * The three kinds differ just in what they ask the wardrobe. A dot depends on the strength event
 * and on the materials listed.
 */
const dot = (kind: LookKind) => ({
  system: 'so_yichu',
  materials: Wardrobe.materials,
  events: [EventType.YICHU_LV_CHANGE],
  isOn: () => Wardrobe.canRiseAny(kind),
  prompt: 'so_yichu',
});
redDots({
  shizhuang: dot(LookKind.Shizhuang),
  huanwu: dot(LookKind.Huanwu),
  chenghao: dot(LookKind.Chenghao),
});
