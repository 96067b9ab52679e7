/*
 * Follows the player through a tower: floor, survivors, kills, score and two clocks, and in one
 * mode the holders of the titles. refresh sends C2S_1553, and #draw takes the reply field by
 * field, leaving alone what has no news. The kills also go into the player's shared attributes,
 * which is why they are cleared on destroy. A press on a title row sends C2S_1552; its answer is
 * heard by the tracker and not by the row, and starts the walk.
 */
import { Tracker } from '../bosses/trackers/Tracker';
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { COLOR_CONST } from '../data/const/colours';
import { MsgType } from '../data/const/messages';
import { AUTOMOVE_TYPE } from '../data/const/ThingConst';
import { GameUtils } from '../data/GameUtils';
import { GlobalData } from '../data/player/GlobalData';
import { LanguageConst } from '../data/text/LanguageConst';
import { Label, Node } from '../engine';
import { EventType } from '../kit/EventType';
import { TimeDisplay } from '../kit/TimeDisplay';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { SixTowerPanelResp, Str3Msg } from '../net/proto/messages';
import { MapManager } from '../play/MapManager';
import { PlayerControl } from '../play/PlayerControl';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { MsgManager } from '../ui/messages/MsgManager';
import { TimerComp } from '../ui/TimerComp';
import { ThingManager } from '../world/things/ThingManager';

/** On the top floor there are titles to fight for in place of a way up. */
const FOR_TITLES = 1;
/**
 * Decides the colour alone: this title is pink in the list, the others yellow.
 */
const FIRST_TITLE = 'ldlh02';
const PINK = '#dc3077';

/** A title and who has it: his name, his id and the title's. A press leads to him. */
export class HeldTitleRow extends ListItem<Str3Msg> {
  readonly #ui = this.refs({ txtTitle: Label, btnSeek: Node });

  override updateByDataSource(): void {
    const { strValue: holder, strValue2: id, strValue3: title } = this.dataSource!;
    const { txtTitle, btnSeek } = this.#ui;
    const { name = '' } = ConfigManager.getData(DataFileName.TitleData, title) ?? {};
    // Reads "title:holder", with 暂无 in place of a holder when there is none. A title without data
    // leaves the part before the colon empty.
    txtTitle.string = `${name}:${GameUtils.getRealName(holder) || '暂无'}`;
    txtTitle.color = title === FIRST_TITLE ? PINK : COLOR_CONST.YELLOW;
    // There is nobody to seek when the title is free or the player holds it himself.
    btnSeek.active = id !== '' && id !== GlobalData.selfId;
  }
  onSeek(): void {
    const { strValue2: id, strValue3: title } = this.dataSource!;
    // Sends the title and not the holder's id. The answer brings a position, which the tracker's
    // S2C_1552 handler walks to.
    if (id && id !== GlobalData.selfId) NetClient.sendMsg(MsgId.C2S_1552, { strValue: title });
  }
}

/** How far the player is in the tower, and who holds its titles. */
export class LiudaolunhuiTrack extends Tracker {
  readonly #ui = this.refs({
    txtFloor: Label,
    txtCount: Label,
    climb: Node,
    txtKills: Label,
    timer_settle: TimerComp,
    txtScore: Label,
    txtSum: Label,
    btnList: Node,
    titles: List,
  });
  /** As the server said last. */
  #mode = 0;

  override onLoad(): void {
    super.onLoad();
    this.#ui.timer_settle.init('{0}', '00:00:00', TimeDisplay.Display_2);
    this.hearReply(MsgId.S2C_1553, this.#draw);
    // The answer names no map, so x and y are taken as a place on the map where the player is when
    // it arrives.
    this.hearReply(MsgId.S2C_1552, ({ intValue: x, intValue2: y }) => {
      const { curMapId } = GlobalData.playerData;
      PlayerControl.startAutoMoveToMap(curMapId, x, y, AUTOMOVE_TYPE.move_to_pos);
    });
    // Whoever dies is given an empty title on the map. The rows of the list stay until the next
    // message.
    this.hear(EventType.THING_DEAD, (id) => MapManager.getInstance().showMapTitle(id, ''));
  }
  override refresh(): void {
    NetClient.sendMsg(MsgId.C2S_1553);
  }
  /** Nobody counts kills elsewhere. */
  override onDestroy(): void {
    mark('');
    super.onDestroy();
  }

  #draw(news: SixTowerPanelResp): void {
    const { txtFloor, txtCount, txtKills, txtScore, txtSum, timer_settle, titles } = this.#ui;
    const { time, readyTime, layer, count, killCount, maxKillCount, score, sumScore, leaveTime, type } = news;
    // For times 0 is no news either, so that a message without one does not start a clock at
    // nothing.
    if (time > 0) this.countDown(time);
    if (readyTime > 0) {
      MsgManager.showTimeDown('活动开启倒计时{0}', readyTime, TimeDisplay.Display_9);
      MsgManager.showMsg(LanguageConst.sixtower3, MsgType.CENTER_BOTTOM);
    }
    // From here on 0 is a real value and only a negative number means no news.
    if (layer >= 0) txtFloor.string = `第${layer}层存活人数：`;
    if (count >= 0) txtCount.string = count;
    // Both numbers are needed. With 3 of 10 the panel shows "3/10", while the attribute carries
    // "3,10".
    if (killCount >= 0 && maxKillCount >= 0) {
      txtKills.string = `${killCount}/${maxKillCount}`;
      mark(`${killCount},${maxKillCount}`);
    }
    if (score >= 0) txtScore.string = score;
    if (sumScore >= 0) txtSum.string = sumScore;
    if (leaveTime > 0) this.countDown(leaveTime, timer_settle);
    // Only a change of mode sets the nodes. As #mode starts at 0, a first message with type 0
    // leaves them as they were laid out.
    if (type >= 0 && type !== this.#mode) this.#changeMode(type);
    // An empty list means no news of titles: the rows and the titles on the map stay.
    if (!news.titleList.length) return;
    titles.setData(news.titleList);
    for (const { strValue2: id, strValue3: title } of news.titleList) {
      // A title that nobody holds comes with an empty id and has nobody to be shown over.
      if (id) MapManager.getInstance().showMapTitle(id, title);
    }
  }

  /** What the player has put away since stays so. */
  #changeMode(mode: number): void {
    this.#mode = mode;
    const { climb, btnList, titles } = this.#ui;
    // Entering the title mode opens the list together with its button; any other mode hides both
    // and shows climb.
    btnList.active = titles.node.active = mode === FOR_TITLES;
    climb.active = mode !== FOR_TITLES;
  }

  onList(): void {
    const { titles } = this.#ui;
    titles.node.active = !titles.node.active;
  }
}

/** Over the player's head: how many of the kills that he needs he has. */
function mark(kills: string): void {
  // Written twice: to the player's stored values, and to the figure in the world, which may not be
  // there at the moment.
  GlobalData.setPlayerValue(NET_ATT.attr_sixtower_kill, kills);
  ThingManager.instance.playerThing?.updateAttValue(NET_ATT.attr_sixtower_kill, kills);
}
