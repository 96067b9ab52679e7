/*
 * Shows the events of today as a list, with the details of the selected one and a button that
 * leads there. `refresh` fills the list and selects the first event; the list's callback then
 * hands it to `#show`, which keeps it in `curData` for `onGo`. Rows and details read the same
 * event objects, so both go by the same status.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { greenIf } from '../data/const/colours';
import { DialogName } from '../data/DialogName';
import { entryOf, isGrownFor } from '../data/needs';
import { GlobalData } from '../data/player/GlobalData';
import { Button, Label, RichText } from '../engine';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { BaseView } from '../ui/BaseView';
import { CmdUtils } from '../ui/CmdUtils';
import { fillCells, itemsOf } from '../ui/cells';
import { ItemCell } from '../ui/ItemCell';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { onRichLink } from '../ui/markup/richLink';
import { EventStatus, eventsOfToday, type TodaysEvent } from './eventsOfToday';

const GREY = '#b7b7b7';
const [GREEN, RED] = ['#00ff00', '#ff0000'];
/** By status. */
const shown = [
  ['进行中', GREEN],
  ['未开启', RED],
  ['已结束', GREY],
] as const;

/** "80级", "2转" or "2转80级". */
function requirement([level = 0, life = 0]: readonly number[]): string {
  // The cell holds the level first and the life second, the reverse of the text: `[80]` gives
  // "80级", `[80, 2]` gives "2转80级" and `[0, 2]` gives "2转". An empty cell gives "0级".
  if (life <= 0) return `${level}级`;
  return level > 0 ? `${life}转${level}级` : `${life}转`;
}

function npcOf([command, id]: readonly string[]): string {
  // Only a `flynpc` command names somebody; another command, an unknown id or an empty name falls
  // back to "无".
  return (command === 'flynpc' && ConfigManager.getData(DataFileName.Npc, id ?? '')?.name) || '无';
}

/** The events of the day, as they stood when the page was opened. */
export class HuodongView extends BaseView {
  curData: TodaysEvent | null = null;
  readonly #ui = this.refs({
    list: List,
    txt_npc: Label,
    txt_cdt: Label,
    txt_time: Label,
    txt_desc: RichText,
    cell: [ItemCell],
    btnGo: Button,
  });

  override onLoad(): void {
    super.onLoad();
    const { list, txt_desc } = this.#ui;
    txt_desc.onLink = onRichLink;
    // Has to be set before `refresh` selects a row, because the details are filled through this
    // callback.
    list.selectedCallBack = (_row, _index, _previous, event: TodaysEvent) => this.#show(event);
  }

  override refresh(): void {
    const { list } = this.#ui;
    const events = eventsOfToday();
    list.setData(events, -1, true);
    // Without events there is nothing to select, so the details of an earlier event are cleared
    // directly.
    if (events.length) list.selectedId = 0;
    else this.#show(null);
    NetClient.sendMsg(MsgId.C2S_881);
  }

  #show(event: TodaysEvent | null): void {
    this.curData = event;
    const row = event?.row;
    const { txt_npc, txt_cdt, txt_time, txt_desc, cell, btnGo } = this.#ui;
    txt_npc.string = row ? npcOf(row.npcId ?? []) : '';
    txt_cdt.string = row ? requirement(row.enterlv ?? []) : '';
    txt_time.string = row?.openTime ?? '';
    txt_desc.string = row?.desc ?? '';
    fillCells(cell, itemsOf(row?.fbInfoPanelItems));
    // Without an event the status is undefined, which also disables the button.
    btnGo.interactable = event?.status === EventStatus.running;
  }

  onGo(): void {
    LayerManager.instance.closeDlg(DialogName.MijiDlg);
    // Despite its name, `npcId` holds a whole command with its arguments, the same one from which
    // `npcOf` reads the name.
    CmdUtils.doCmd(this.curData?.row.npcId);
  }
}

export class EventRow extends ListItem<TodaysEvent> {
  readonly #ui = this.refs({ txt_name: Label, txt_cdt: Label, txt_status: Label, txt_time: Label });

  override updateByDataSource(): void {
    const { row, status } = this.dataSource!;
    const { txt_name, txt_cdt, txt_status, txt_time } = this.#ui;
    const isRunning = status === EventStatus.running;
    txt_name.string = row.name;
    txt_name.color = isRunning ? '#DFCAA4' : GREY;
    txt_cdt.string = requirement(row.enterlv ?? []);
    // Whether the player meets the requirement is coloured only while the event runs; otherwise
    // the text is grey whatever the level.
    txt_cdt.color = isRunning ? greenIf(isGrownFor(entryOf(row), GlobalData.playerData)) : GREY;
    // The status is used as an index, so the order of `shown` must match the numbers of
    // `EventStatus`.
    [txt_status.string, txt_status.color] = shown[status];
    txt_time.string = row.openTime;
    // Red stands for every status but running, so the time of an event that has ended is red too,
    // while its name is grey.
    txt_time.color = isRunning ? '#DFCAA4' : RED;
  }
}
