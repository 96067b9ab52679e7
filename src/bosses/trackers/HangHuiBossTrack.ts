import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import { DialogName } from '../../data/DialogName';
import { LanguageConst } from '../../data/text/LanguageConst';
import { Label } from '../../engine';
import { SvrTimeUtils } from '../../kit/SvrTimeUtils';
import { NetClient } from '../../net/NetClient';
import { MsgId } from '../../net/proto/MsgId';
import type { Str2Msg } from '../../net/proto/messages';
import { LayerManager } from '../../ui/LayerManager';
import { List } from '../../ui/List';
import { PopManager } from '../../ui/pop/PopManager';
import { type Lair, lairOf, State } from '../lists/lairs';
import { Tracker } from './Tracker';

/** `mainType` of those who come at fixed hours. */
const CHIEF = 10_029;
/** Up to this level each has a row of rewards. */
const LOW = 8;

/** The row of rewards for a level of the map: its own or the last one below; above all rows the last. */
function rewardLevel(level: number): number {
  if (level <= LOW) return level;
  const levels = (ConfigManager.getAllData(DataFileName.FamilyBossRewardCfg) ?? []).map(({ maplv }) => maplv);
  return levels.findLast((one) => one <= level) ?? level;
}

/** "-1" is awake, a moment of the server's clock above 0 when he is back. */
function chiefOrBoss({ strValue: id, strValue2 }: Str2Msg): Lair & { readonly isChief: boolean } {
  const isChief = ConfigManager.getData(DataFileName.MonsterData, id)?.mainType === CHIEF;
  const back = Number(strValue2);
  const state = back === -1 ? State.awake : isChief && !(back > 0) ? State.absent : State.resting;
  const lair = lairOf(id, state, back - SvrTimeUtils.getSvrTime());
  return { ...lair, isChief, order: isChief ? Number(id) || 0 : lair.order };
}

/** The bosses of a guild's own map, which grows with every one that falls. */
export class HangHuiBossTrack extends Tracker {
  readonly #ui = this.refs({ txtLevel: Label, listBoss: List, listChief: List });
  #level = 1;

  override onLoad(): void {
    super.onLoad();
    this.hearReply(MsgId.S2C_596, ({ mapLevel, list }) => {
      const { txtLevel, listBoss, listChief } = this.#ui;
      this.#level = mapLevel;
      txtLevel.string = mapLevel;
      const lairs = list.map(chiefOrBoss).sort((a, b) => a.order - b.order);
      listBoss.setData(lairs.filter(({ isChief }) => !isChief));
      listChief.setData(lairs.filter(({ isChief }) => isChief));
    });
    const { listBoss, listChief } = this.#ui;
    this.askWhenFallen((id) => [...listBoss.dataList, ...listChief.dataList].some((lair) => lair.id === id));
  }
  override refresh(): void {
    NetClient.sendMsg(MsgId.C2S_596);
  }

  onRewards(): void {
    LayerManager.instance.showOrHideDlg(DialogName.MolongRewardDlg, rewardLevel(this.#level));
  }
  onRules(): void {
    PopManager.showRule(LanguageConst.familyBoss_desc);
  }
}
