/*
 * Connects the forge to the rest of the game as soon as the module is loaded. It gives the window
 * names their dialog types, hands four server messages to the feature classes, and describes the
 * red dots. A dot's rule lists the attributes, materials and events it depends on, plus a test,
 * `isOn`, that asks the craft or feature class for its current state. Most crafts share the
 * `places` rule, and some rules also pass their state on to the guide's list of improvements
 * through `tell`.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { ItemIndex } from '../data/const/items';
import { GlobalData } from '../data/player/GlobalData';
import { ItemManager } from '../items/ItemManager';
import { EventType } from '../kit/EventType';
import { rooms } from '../kit/rooms';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { onSuccess, registerHandlers } from '../net/netFun';
import type { HubDialog } from '../ui/HubDialog';
import { type DotRule, redDots } from '../ui/reddots/rules';
import type { BaoshiPopDlg } from './BaoshiPopDlg';
import { Constellations } from './Constellations';
import type { Craft } from './Craft';
import { crafts } from './crafts';
import { Gems } from './Gems';
import { MingJie } from './MingJie';
import type { XingXiuDlg } from './XingXiuDlg';
import type { XingXiuPopDlg } from './XingXiuPopDlg';
import type { XingXiuSelectEquipDlg } from './XingXiuSelectEquipDlg';

/**
 * Merged into the interface in `WindowParams`. The dialogs are imported as types only, so naming
 * them here does not load their code.
 */
declare module '../ui/WindowParams' {
  interface Windows {
    ZhuzaoDlg: HubDialog;
    LunHuiDlg: HubDialog;
    BaoshiPopDlg: BaoshiPopDlg;
    XingXiuDlg: XingXiuDlg;
    XingXiuSelectEquip: XingXiuSelectEquipDlg;
    XingXiuPopDlgUI: XingXiuPopDlg;
  }
}

// The keys are message numbers, and the handlers are passed without their class, so they cannot
// count on `this` being `Gems`, `MingJie` or `Constellations`.
registerHandlers(
  onSuccess({ 685: Gems.opened, 2291: MingJie.risen, 2292: MingJie.exchanged, 2221: Constellations.risen }),
);

const money = [NET_ATT.attr_money, NET_ATT.attr_bind_money];
const events = [EventType.PLACE_GROWN];
/**
 * A table that gives nothing counts as empty, so the material lists below need no check of their
 * own.
 */
const all = <Name extends DataFileName>(name: Name) => ConfigManager.getAllData(name) ?? [];

/** Lit while one of the places can grow. */
const places = (craft: Craft, system: string, materials: DotRule['materials']): DotRule => ({
  system,
  attrs: [...money, NET_ATT.net_level],
  materials,
  events,
  // A negative `firstReady` means that no place is ready; 0 is a real place, so a plain truth test
  // would miss the first one.
  isOn: () => craft.firstReady >= 0,
});
/** The list of improvements leads to the first of them. */
const prompted = (craft: Craft, prompt: string, tab: number): Pick<DotRule, 'tell'> => ({
  // When the dot goes out `firstReady` is negative, so the link falls back to the first place.
  // With tab 3 and place 4 ready it reads `tab1=3&tab2=4`.
  tell: (on) => {
    const link = `tab1=${tab}&tab2=${Math.max(craft.firstReady, 0)}`;
    rooms.guide.showTisheng(prompt, on, ['open', 'ZhuzaoDlg', link]);
  },
});

/** The dot of strengthening wants so many stones, whatever the chance, and leaves the higher levels to the player. */
const [STONES, HIGHEST] = [20, 10];

/** Whether the place that lies furthest behind can be strengthened. */
function canStrengthen(): boolean {
  const craft = crafts.strengthening;
  // With levels 3, 5 and 3 the lowest is 3, and the first place on that level supplies the row
  // with the price.
  const lowest = Math.min(...craft.places.map((place) => craft.levelOf(place)));
  const now = craft.now(craft.places.find((place) => craft.levelOf(place) === lowest)!);
  // No row means there is no price to compare, and a lowest place at 10 or above keeps the dot
  // dark even if it could be paid for.
  if (!now || lowest >= HIGHEST) return false;
  // Only the id of the first item is used; the count in the row gives way to `STONES`.
  return (
    GlobalData.playerData.allMoney >= now.money! && ItemManager.checkItemEnough(now.items[0]![0], STONES)
  );
}

/**
 * Returns a function, so the table is read when the rule asks for its materials and not when the
 * rule is built.
 */
const temperingItems = (container: number) => () =>
  all(DataFileName.EquipCuiLianData).flatMap(({ weiDu, cumd }) => (weiDu === container ? (cumd ?? []) : []));
const awakeningItems = (container: number) => () =>
  all(DataFileName.ShenzhuangData).flatMap(({ weiDu, cumId }) => (weiDu === container ? (cumId ?? []) : []));
/**
 * Here `cumd` holds one entry for a row, hence `map`, where the tempering table holds a list that
 * has to be flattened.
 */
const soul = (craft: Craft): DotRule => ({
  ...places(craft, 'so_lianhun', () => all(DataFileName.EquipLianHunData).map(({ cumd }) => cumd)),
  prompt: 'so_lianhun',
});

// Where a rule spreads `places` and then `prompted`, the second adds only `tell`, so the test and
// the materials stay those of the craft.
redDots({
  qianghua: {
    system: 'so_zhuzao',
    attrs: money,
    materials: () => all(DataFileName.StrenLvData).map(({ itemId1 }) => itemId1),
    events,
    isOn: canStrengthen,
    // On the first day there is enough else to do.
    tell: (on) => {
      if (SvrTimeUtils.getOpenServerDay() > 1) rooms.guide.showTisheng('so_qianghua', on);
    },
  },
  baoshi: {
    system: 'so_baoshi',
    attrs: money,
    // Gems count as materials themselves, next to what they need and the first entry of up to
    // three costs of a cell.
    materials: () => [
      ...all(DataFileName.GemData).flatMap(({ gemId, needItem }) => [gemId, ...(needItem ?? [])]),
      ...all(DataFileName.GemCellData).flatMap((row) =>
        [0, 1, 2].map((i) => row[`costItemId${i}`]?.[0] ?? ''),
      ),
    ],
    events: [EventType.GEMS_CHANGE],
    isOn: () => Gems.ready.includes(true),
    // The second tab is the first ready entry: `[false, false, true]` opens `tab2=2`, and with
    // none ready `indexOf` gives -1, which becomes 0.
    tell: (on) => {
      const link = `tab1=2&tab2=${Math.max(Gems.ready.indexOf(true), 0)}`;
      rooms.guide.showTisheng('so_baoshi', on, ['open', 'ZhuzaoDlg', link]);
    },
  },
  cuilian: {
    ...places(crafts.tempering, 'so_cuilian', temperingItems(ItemIndex.peishiEquip)),
    ...prompted(crafts.tempering, 'so_cuilian', 1),
  },
  shenzhuang: {
    ...places(crafts.awakening, 'so_shenzhuang', awakeningItems(ItemIndex.renhun)),
    ...prompted(crafts.awakening, 'so_shenzhuang', 3),
  },
  lianhun_rh: soul(crafts.soul),
  lianhun_xz: soul(crafts.soulOfSigns),
  lianhun_ym: soul(crafts.soulOfRebirth),
  lianhun_xl: soul(crafts.soulOfDragons),

  xingxiushengxing: {
    system: 'so_xingxiu',
    attrs: [NET_ATT.xingneng_num],
    events: [EventType.XING_XIU_LV_CHANGE],
    // `some` calls `canRise` with the type, its index and the whole array, and without
    // `Constellations` as `this`.
    isOn: () => Constellations.types.some(Constellations.canRise),
  },
  lunHuiEquip: {
    system: 'so_lunhui',
    attrs: [NET_ATT.mingjie_num],
    materials: MingJie.materials,
    events: [EventType.MING_JIE_STAR_CHANGE],
    isOn: MingJie.canRise,
  },
  lunHuijinglian: places(crafts.refining, 'so_lunhui', () =>
    all(DataFileName.LunHuiJingLianLvData).flatMap(({ itemId1, itemId2 }) =>
      [...(itemId1 ?? []), ...(itemId2 ?? [])].map(([id]) => id!),
    ),
  ),
  lunHuifeisheng: places(crafts.ascension, 'so_feisheng', awakeningItems(ItemIndex.lunhuiEquipIndex)),
  lunHuifumo: places(crafts.enchanting, 'so_lunhuicuilian', temperingItems(ItemIndex.lunhuiPeiShiEquipIndex)),
});
