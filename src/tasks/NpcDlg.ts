import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { greenIf } from '../data/const/colours';
import { mapRow } from '../data/mapRow';
import { Button, Label, Layout, Node, RichText, Sprite } from '../engine';
import { PlatformManager } from '../platform/PlatformManager';
import { MapManager } from '../play/MapManager';
import { BaseDialog } from '../ui/BaseDialog';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { mapEntry } from './mapEntry';
import { NpcButton } from './npcFunctions';
import { FACE_ROOM, showSpeaker } from './speakers';
import { TaskManager } from './TaskManager';

/** What every window gets that an NPC opens. */
export interface NpcParams {
  /** Of its row. */
  readonly par1?: string;
  readonly par2: string;
  /** With what in mind the player came: a command, or the map to which he wants. */
  readonly par3?: unknown;
}

interface Destination {
  readonly mapId: string;
  /** The player came to get there. */
  readonly isWanted: boolean;
}

export class NpcMapRow extends ListItem<Destination> {
  readonly #ui = this.refs({ btn: Button, 'btn/Label': Label, txt: Label, lock: Node });

  override updateByDataSource(): void {
    const { mapId, isWanted } = this.dataSource!;
    const { btn, 'btn/Label': caption, txt, lock } = this.#ui;
    const { isOpen, text } = mapEntry(mapId);
    caption.string = mapRow(mapId)?.name ?? mapId;
    btn.interactable = isOpen;
    txt.string = text;
    txt.color = greenIf(isOpen);
    lock.active = isWanted;
  }

  onGo(): void {
    const { mapId } = this.dataSource!;
    const row = mapRow(mapId);
    if (row?.transferId) MapManager.getInstance().flyByTransfer(row.transferId);
    else if (row?.isSpecial === 1) MapManager.getInstance().enterMap(mapId);
  }
}

/** How wide his words are where no face stands beside them. */
export const WORDS = 556;
/** Of the window, unless it shows many maps: two stand in a row. */
export const HEIGHT = 340;
const [REST, ROW] = [222, 86];

/** Who gives presents to members says so where nothing may be said of paying. */
const REVIEWED: Readonly<Record<string, string>> = { '1001018': '记得每日过来领取会员奖励哦！' };

/** An NPC greets the player and offers what he can do, or the maps to which he leads. */
export class NpcDlg extends BaseDialog<NpcParams> {
  override mapChange2Close = true;
  readonly #ui = this.refs({
    txtTitle: Label,
    txtDesc: RichText,
    face: Sprite,
    seat: [Node],
    btnBox: Node,
    btn: [NpcButton],
    mapNode: Node,
    listCom: List,
  });
  #wantedMap: unknown = '';

  override refresh({ par2: npcId, par3 }: NpcParams): void {
    if (par3) this.#wantedMap = par3;
    const { txtTitle, txtDesc, btnBox, mapNode } = this.#ui;
    const row = ConfigManager.getNpcFunParByNpcId(npcId);
    txtTitle.string = ConfigManager.getData(DataFileName.Npc, npcId)?.name ?? '';
    txtDesc.string =
      (PlatformManager.platformReview && REVIEWED[npcId]) ||
      TaskManager.getErrand(npcId) ||
      (row?.desc ?? '');
    const hasFace = showSpeaker(this.#ui, npcId, txtDesc.string);
    txtDesc.maxWidth = WORDS - (hasFace ? FACE_ROOM : 0);
    const maps = ConfigManager.getData(DataFileName.MapEnterData, npcId)?.mapIds ?? [];
    mapNode.active = maps.length > 0;
    btnBox.active = !maps.length;
    this.node.height = Math.max(HEIGHT, REST + ROW * Math.ceil(maps.length / 2));
    if (maps.length) this.#showMaps(maps);
    else this.#showFunctions(npcId, row ?? {});
  }

  #showMaps(maps: readonly string[]): void {
    const { listCom } = this.#ui;
    listCom.content.getComponent(Layout)!.type = maps.length === 1 ? 'column' : 'grid';
    listCom.setData(maps.map((mapId) => ({ mapId, isWanted: mapId === this.#wantedMap })));
  }

  #showFunctions(npcId: string, row: { readonly [column: string]: any }): void {
    this.#ui.btn.forEach((button, i) => {
      const caption = row[`fun${i + 1}`];
      const [kind = '', par = ''] = row[`funpar${i + 1}`] ?? [];
      button.node.active = !!caption;
      if (caption) button.dataSource = { caption, kind, par, npcId, close: () => this.onClickCloseBtn() };
    });
  }
}
