/*
 * Follows a fight between two camps: the time, the best fighters, the player's own rank and score,
 * and who changes sides. Each of four messages renews its own part. A change of side does the
 * most: it sets a title for whoever changed, picks a text by the old and the new camp and, for the
 * player himself, remembers the camp and renews his skills. The remembered camp is thus the old
 * side at the next change.
 */
import { MsgType } from '../../data/const/messages';
import { DialogName } from '../../data/DialogName';
import { GameUtils } from '../../data/GameUtils';
import { GlobalData } from '../../data/player/GlobalData';
import { Label } from '../../engine';
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import { formatNum2 } from '../../kit/numbers';
import { NetClient } from '../../net/NetClient';
import { MsgId } from '../../net/proto/MsgId';
import { MapManager } from '../../play/MapManager';
import { SkillControl } from '../../skills/SkillControl';
import { SkillManager } from '../../skills/SkillManager';
import { sentItems } from '../../ui/cells';
import { LayerManager } from '../../ui/LayerManager';
import { List } from '../../ui/List';
import { MsgManager } from '../../ui/messages/MsgManager';
import { ranked } from './FighterRow';
import type { RankReward } from './RankRewardRow';
import { Tracker } from './Tracker';

/**
 * These numbers are what the server sends as a camp; they are also the keys of the tables below.
 */
const Camp = { none: 0, demon: 1, immortal: 2, king: 3, hero: 4 } as const;
const { none, demon, immortal, king, hero } = Camp;

/** What the player is told when he comes from one camp to another; of others he hears of the hero alone. */
const news: Readonly<Record<number, Readonly<Record<number, string>>>> = {
  [demon]: {
    [immortal]: '你被魔族感染，变成了魔族成员。',
    [hero]: '你被魔族感染，变成了魔族成员。',
    [king]: '黯灭魔王的力量已耗尽，你变成了普通魔族。',
  },
  [immortal]: {
    [none]: '魔族降临，黯灭魔王已成功潜入仙族，请小心！',
    [demon]: '你被仙族净化，重新成为了仙族一员。',
    [king]: '你被仙族净化，重新成为了仙族一员。',
    [hero]: '仙族危难已过，你卸下重任，变回了普通仙族。',
  },
};
/**
 * Looked up before `news`: these texts depend on the new camp alone, wherever the player comes
 * from.
 */
const always: Readonly<Record<number, string>> = {
  [king]: '你就是魔族之王，尽情屠戮吧！',
  [hero]: '你是仙族最后的希望，绝境使你潜能爆发，扫除所有魔族吧！',
};
const HERO_ROSE = '仙族已损失殆尽，逆境中诞生了王者！';

/** Immortals against demons, who win each other over. */
export class ShenmoTrack extends Tracker {
  readonly #ui = this.refs({ list: List, txtRank: Label, txtScore: Label });
  /** Null before the server has told it. */
  #camp: number | null = null;
  #rewards: readonly RankReward[] = [];

  override onLoad(): void {
    super.onLoad();
    const { list, txtRank, txtScore } = this.#ui;
    this.hear(MsgId.S2C_1451, (_code, reply) => {
      if (!reply) return;
      this.countDown(reply.time);
      // The server sends no places; the first entry is place 1.
      this.#rewards = reply.rewardList.map(({ itemList }, i) => ({
        place: i + 1,
        items: sentItems(itemList),
      }));
    });
    this.hear(MsgId.S2C_1452, (_code, reply) => reply && this.#changeCamp(reply.strValue, reply.intValue));
    this.hear(MsgId.S2C_1453, (_code, reply) => reply && list.setData(ranked(reply.list)));
    this.hear(MsgId.S2C_1454, (_code, reply) => {
      if (!reply) return;
      txtRank.string = reply.intValue;
      txtScore.string = formatNum2(reply.intValue2);
    });
  }
  override refresh(): void {
    NetClient.sendMsg(MsgId.C2S_1451);
  }

  #changeCamp(playerId: string, camp: number): void {
    MapManager.getInstance().showMapTitle(playerId, GameUtils.getMapTitleRes(camp));
    const isSelf = playerId === GlobalData.selfId;
    const before = this.#camp;
    // The first camp told is where the player begins and not a change, so nothing is said. Until
    // then he does not hear of a hero either.
    if (before !== null) {
      // From 1 to 3 the text comes from `always`; back from 3 to 1 `always` has none, so
      // `news[1][3]` is used. From 1 to 0 neither has an entry, and nothing is said.
      const text = isSelf ? (always[camp] ?? news[camp]?.[before]) : camp === hero && HERO_ROSE;
      if (text) MsgManager.showErrorText(text, MsgType.CENTER_BOTTOM);
    }
    // Somebody else's change must neither overwrite the player's own camp nor touch his skills.
    if (!isSelf) return;
    this.#camp = camp;
    EventCenter.instance.emit(EventType.SKILL_LOCKBYVALUE, SkillManager.getLimitSkills());
    SkillControl.initAutoQueue();
  }

  onRewards(): void {
    LayerManager.instance.showOrHideDlg(DialogName.ShenmoRewardDlg, this.#rewards);
  }
}
