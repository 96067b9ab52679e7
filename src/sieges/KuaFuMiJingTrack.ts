/*
 * Tracks an event with bosses in stages: the chest count, the score and the state of each boss.
 * refresh only sends the request; the reply comes in through #draw, which passes over fields
 * without news, so a partial message leaves the rest of the panel standing. #score keeps the last
 * score between messages, to announce gains and to feed stake.tell. That hook is shared with the
 * travel code, so it is set on load and emptied on destroy.
 */
import { seek } from '../bosses/lists/lairs';
import { Tracker } from '../bosses/trackers/Tracker';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { COLOR_CONST, greenIf } from '../data/const/colours';
import { MsgType } from '../data/const/messages';
import { LanguageConst } from '../data/text/LanguageConst';
import { Label, Node } from '../engine';
import { format } from '../kit/format';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { KuafuMijingResp, Str2Msg } from '../net/proto/messages';
import { stake } from '../play/travel';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { MsgManager } from '../ui/messages/MsgManager';

const { GREEN, RED } = COLOR_CONST;
/** By what the server says: yet to come, there, fallen. */
const STATES = [
  ['未刷新', RED],
  ['已刷新', GREEN],
  ['已击杀', RED],
] as const;
const THERE = 1;

/** A boss of the present stage. A press leads to where he lives. */
export class StageBossRow extends ListItem<Str2Msg> {
  readonly #ui = this.refs({ txtName: Label, txtState: Label });

  override updateByDataSource(): void {
    const { strValue: id, strValue2 } = this.dataSource!;
    const { txtName, txtState } = this.#ui;
    // A state outside the table, such as "7", finds no entry and is shown as 已刷新 in green.
    const [state, color] = STATES[Number(strValue2)] ?? STATES[THERE];
    txtName.string = ConfigManager.getData(DataFileName.MonsterData, id)?.name ?? '';
    txtState.string = state;
    txtName.color = txtState.color = color;
  }
  onSeek(): void {
    seek(this.dataSource!.strValue);
  }
}

/**
 * Drops the first character of the id and reads the rest as a number: "m12" gives 12. What is no
 * number counts as 0 and so comes first.
 */
const numberOf = ({ strValue: id }: Str2Msg) => Number(id.slice(1)) || 0;

/** The bosses of the secret realm, stage by stage, and what the player has earned there. */
export class KuaFuMiJingTrack extends Tracker {
  readonly #ui = this.refs({ txtChests: Label, txtScore: Label, last: Node, list: List });
  #score = 0;

  override onLoad(): void {
    super.onLoad();
    this.hearReply(MsgId.S2C_1568, this.#draw);
    // The test reads the list when it is called, so it knows the bosses of the latest message and
    // not those at load.
    this.askWhenFallen((id) => this.#ui.list.dataList.some((boss) => boss.strValue === id));
    // The score is read at the moment of the call. With nothing earned the answer is an empty
    // text.
    stake.tell = () => (this.#score > 0 ? format(LanguageConst.kuafumijing_leave, this.#score) : '');
  }
  override onDestroy(): void {
    // The hook outlives this panel. Left in place it would go on telling the score of a panel that
    // is gone.
    stake.tell = () => '';
    super.onDestroy();
  }
  override refresh(): void {
    NetClient.sendMsg(MsgId.C2S_1568);
  }

  #draw({ time, counter, score, list: bosses }: KuafuMijingResp): void {
    const { txtChests, txtScore, last, list } = this.#ui;
    if (time > 0) this.countDown(time);
    // Here and for the score -1 means no news, while 0 is a real value and is drawn.
    if (counter !== -1) {
      txtChests.string = counter;
      txtChests.color = greenIf(counter > 0);
    }
    if (score !== -1) {
      txtScore.string = score;
      this.#log(score);
    }
    // A message without bosses keeps the rows that are there, and the node last as it is.
    if (!bosses.length) return;
    last.active = bosses.length === 1;
    // Sorted as numbers, so 9 comes before 10. toSorted makes a new array and leaves the message
    // as it came.
    list.setData(bosses.toSorted((a, b) => numberOf(a) - numberOf(b)));
  }

  #log(score: number): void {
    // A stored 0 gives nothing to compare with. With 120 after 0 no gain is told; with 150 after
    // 120 the message says 30. A lower score is stored without a word.
    const gain = this.#score ? score - this.#score : 0;
    this.#score = score;
    if (gain > 0) MsgManager.showMsg(format(LanguageConst.pc_getMjJf, gain), MsgType.RIGHT_BOTTOM);
  }
}
