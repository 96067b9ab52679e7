/*
 * Lets the player choose a place, one of its sockets and a gem, and shows what can be done with
 * them. The choice of place and socket lives here, while Gems holds the rules and sends the
 * requests. Nothing is changed on the page when a button is pressed: the events for gems, items
 * and money bring the redraw. A full drawing renews places and gem list and ends with the socket
 * part, which can also be drawn alone.
 */
import { MagicManager } from '../data/attr/MagicManager';
import { NET_ATT } from '../data/attr/NetAtt';
import { COLOR_CONST } from '../data/const/colours';
import { ItemIndex } from '../data/const/items';
import { DialogName } from '../data/DialogName';
import { LanguageConst } from '../data/text/LanguageConst';
import { Button, Label, Node, RichText } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { EventType } from '../kit/EventType';
import { format } from '../kit/format';
import { MsgId } from '../net/proto/MsgId';
import type { GemInfo, ItemMsg } from '../net/proto/messages';
import { PlatformManager } from '../platform/PlatformManager';
import { MapManager } from '../play/MapManager';
import { stepsOf } from '../ui/AttributeStep';
import { BaseView } from '../ui/BaseView';
import { ItemCell } from '../ui/ItemCell';
import { ItemConsume } from '../ui/ItemConsume';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { PopManager } from '../ui/pop/PopManager';
import { running } from '../ui/running';
import { Tab } from '../ui/Tab';
import { UIEffectComp } from '../ui/UIEffectComp';
import { ALL_PURPOSE, type Gem, Gems, LAST_SOCKET } from './Gems';
import { PlaceCell } from './PlaceCell';

/** By tab. */
const KINDS = [[1, 2, 3], [ALL_PURPOSE]];
const GEM_SET = 600802;
/** In whose tower gems are won. */
const TOWER_NPC = '1001024';

interface Choice {
  readonly item: ItemMsg;
  /** The chosen place would take it. */
  readonly fits: boolean;
}

/**
 * A gem that fits no socket of the place stays in the list with a grey name. Rows must be given
 * gems, as the lookup of the gem is not checked for null.
 */
export class GemRow extends ListItem<Choice> {
  readonly #ui = this.refs({ item: ItemCell, txtName: Label, txtGives: Label });

  override updateByDataSource(): void {
    const { item, fits } = this.dataSource!;
    const { item: cell, txtName, txtGives } = this.#ui;
    cell.init(item);
    txtName.string = ItemManager.getItemName(item.id);
    txtName.color = fits ? ItemManager.getItemColor(item.id) : COLOR_CONST.GRAY;
    const { magics, magicsPars } = Gems.gemOf(item.id)!;
    const gives = MagicManager.getCompareMagicAttr(magics, magicsPars);
    txtGives.string = gives.map(({ name, value }) => `${name}+${value}`).join(' ');
  }
}

export class SocketCell extends BaseView {
  readonly #ui = this.refs({
    item: ItemCell,
    lock: Node,
    txtName: Label,
    better: Node,
    up: Node,
    chosen: Node,
    redpoint: Node,
    effect: UIEffectComp,
  });

  /**
   * A closed socket is drawn without a gem, whatever id comes with it.
   */
  show({ isOpen, itemId }: GemInfo, isReady: boolean, isChosen: boolean): void {
    const { item, lock, txtName, better, up, chosen, redpoint } = this.#ui;
    const gem = isOpen ? Gems.gemOf(itemId) : null;
    lock.active = !isOpen;
    item.node.active = !!gem;
    // A finger chooses it: its tooltip would lie over what it gives.
    const isAuto = !PlatformManager.isMobileGame;
    // Filled again just for another gem, so frequent redraws leave the cell alone.
    if (gem && item.dataSource?.id !== itemId) item.init({ id: itemId, count: 1, isBinded: 0 }, { isAuto });
    txtName.string = gem ? ItemManager.getItemName(itemId) : '';
    if (gem) txtName.color = ItemManager.getItemColor(itemId);
    const hasBetter = !!gem && !!Gems.betterThan(gem);
    better.active = hasBetter;
    // A better gem in hand goes before an upgrade, so the two marks are never lit together.
    up.active = !!gem && !hasBetter && Gems.canUpgrade(gem);
    chosen.active = isChosen;
    // Set gems have their own two marks; the red dot is for a socket that waits for one.
    redpoint.active = isReady && !gem;
  }
  shine(): void {
    this.#ui.effect.play(GEM_SET);
  }
}

/** Gems are set into the sockets of a place, upgraded there and taken out again. */
export class BaoshiView extends BaseView {
  readonly #ui = this.refs({
    place: [PlaceCell],
    thing: ItemCell,
    txtThing: Label,
    socket: [SocketCell],
    attributes: List,
    txtNote: RichText,
    kinds: Tab,
    gems: List,
    cost: ItemConsume,
    btnOpen: Button,
    btnSet: Button,
    btnSwap: Button,
    btnRemove: Button,
    btnFill: Button,
    btnRaise: Button,
    btnUpgrade: Node,
    imgMax: Node,
  });
  #place = 0;
  /**
   * Counts within the chosen place, so it goes back to 0 whenever a place is chosen.
   */
  #socket = 0;

  override onLoad(): void {
    super.onLoad();
    UIEffectComp.prepare(this.node, GEM_SET);
    const { kinds, gems } = this.#ui;
    // Two gems of one kind share their id, so rows are told apart by realId.
    gems.keyOf = ({ item }: Choice) => item.realId;
    // A chosen gem changes just the socket part. A full drawing would set the list's data again
    // from within its own callback.
    gems.selectedCallBack = this.#drawSocket.bind(this);
    // The chosen gem belongs to the tab that was left, so the choice is dropped before the new
    // list is drawn.
    kinds.bindSelectHandler(() => {
      gems.selectedId = -1;
      this.#draw();
    });
    this.hear(EventType.GEMS_CHANGE, (place, set) => {
      // The event may name no socket, and it may concern a place that is not on show; neither
      // shines.
      if (set !== undefined && place === this.#place) this.#ui.socket[set]?.shine();
      this.#follow();
    });
    // The player picks up all sorts of things while he chooses.
    this.hear(EventType.ITEM_CHANGE, (changes, wornChanged) => {
      // Gems matter, and so does the item that opens the chosen socket. Without a list of changes
      // the page is redrawn to be sure.
      const concerns = (id: string) => !!Gems.gemOf(id) || id === this.#price?.[0];
      if (!changes || wornChanged || Object.keys(changes).some(concerns)) this.#follow();
    });
    this.watch([NET_ATT.attr_money, NET_ATT.attr_bind_money], this.#follow);
  }

  /**
   * The upgrade dialog belongs to this page and must not stay open without it.
   */
  onDisable(): void {
    running.windows?.closeDlg(DialogName.BaoshiPopDlg);
  }

  override refresh(opened: { readonly tab2?: string | number } | null): void {
    // The place may come as text or not at all; without one the first place is shown.
    this.#place = Number(opened?.tab2 ?? 0);
    this.#socket = 0;
    const { kinds } = this.#ui;
    // Changing the tab draws through its select handler. On the first tab already, nothing would
    // change, so the drawing is called directly.
    if (kinds.selectIndex === 0) this.#draw();
    else kinds.selectIndex = 0;
  }

  override renew(): void {
    this.#draw();
  }

  get #price() {
    return Gems.priceOf(this.#place, this.#socket);
  }

  /**
   * Events arrive while the page is hidden too; they cost no drawing then.
   */
  #follow(): void {
    if (this.node.activeInTree) this.#draw();
  }

  #draw(): void {
    const { place, thing, txtThing, kinds, gems } = this.#ui;
    const { ready } = Gems;
    place.forEach((cell, i) => {
      const [ordinary, allPurpose] = Gems.levelsOf(i);
      cell.show({
        hint: LanguageConst.placenames[i]!,
        item: ItemManager.getItemInfo(i, ItemIndex.renhun),
        mark: ordinary ? `${ordinary}级` : '',
        badge: allPurpose ? `${allPurpose}级` : '',
        isReady: ready[i]!,
        isChosen: i === this.#place,
      });
    });
    const worn = ItemManager.getItemInfo(this.#place, ItemIndex.renhun);
    thing.node.active = !!worn;
    thing.init(worn);
    txtThing.string = LanguageConst.placenames[this.#place]!;
    // The index can be below 0 while no tab is chosen; that counts as the first tab.
    const choices = ItemManager.getGemItemByTypes(KINDS[Math.max(kinds.selectIndex, 0)]!).map(
      (item): Choice => ({ item, fits: Gems.socketsFor(this.#place, Gems.gemOf(item.id)!).length > 0 }),
    );
    gems.setData(choices);
    // Comes after the list has its data, because the buttons and the note depend on the gem
    // selected there.
    this.#drawSocket();
  }

  #drawSocket(): void {
    const ui = this.#ui;
    const sockets = Gems.socketsOf(this.#place);
    const ready = Gems.readySockets(this.#place);
    ui.socket.forEach((cell, i) => {
      cell.show(sockets[i]!, ready[i]!, i === this.#socket);
    });
    const { isOpen, itemId } = sockets[this.#socket]!;
    const gem = isOpen ? Gems.gemOf(itemId) : null;
    const next = gem && Gems.nextOf(gem);
    // An open socket has no price any more, which hides both the cost and btnOpen.
    const price = isOpen ? null : this.#price;
    const gives = ({ magics, magicsPars }: Gem) => [magics, magicsPars] as const;
    // At the highest level there is no next gem, so the steps get just the present values.
    ui.attributes.setData(gem ? stepsOf(gives(gem), next && gives(next)) : []);
    ui.txtNote.string = gem ? '' : this.#note(isOpen > 0, price !== null);
    ui.cost.node.active = ui.btnOpen.node.active = price !== null;
    if (price) ui.cost.init(...price, { showAdd: true });
    // Setting needs an open, empty socket and a selected gem; a filled socket offers removal and
    // perhaps a swap instead.
    ui.btnSet.node.active = isOpen > 0 && !gem && !!ui.gems.selectedData;
    ui.btnRemove.node.active = gem !== null;
    ui.btnSwap.node.active = !!gem && !!Gems.betterThan(gem);
    ui.btnUpgrade.active = next !== null;
    ui.imgMax.active = gem !== null && !next;
  }

  /** Why nothing is there yet. */
  #note(isOpen: boolean, canOpen: boolean): string {
    if (isOpen) return this.#ui.gems.selectedData ? '' : '请选择要镶嵌的宝石';
    // The last socket has its own text, which names the total level of the place, or 0 while
    // nothing is known of it.
    if (this.#socket === LAST_SOCKET)
      return format(LanguageConst.baoshi_1, Gems.cells(this.#place)?.totalLevel ?? 0);
    return canOpen ? '消耗开孔石可开启该孔位' : '请先开启上一个孔位';
  }

  onPlace(_event: unknown, place: number): void {
    this.#place = place;
    this.#socket = 0;
    // The list is drawn again too, since which gems fit depends on the place.
    this.#draw();
  }
  onSocket(_event: unknown, socket: number): void {
    this.#socket = socket;
    // Which gems fit is decided for the whole place, so the list can stay as it is.
    this.#drawSocket();
  }

  onOpen(): void {
    Gems.open(this.#place, this.#socket, this.#ui.btnOpen);
  }
  onSet(): void {
    const { gems, btnSet } = this.#ui;
    const choice: Choice | null = gems.selectedData;
    if (choice) Gems.set(this.#place, this.#socket, choice.item, btnSet);
  }
  onSwap(): void {
    const gem = Gems.gemOf(Gems.socketsOf(this.#place)[this.#socket]!.itemId);
    // Looked up again at the press, so the gem sent is the best known now and not the one found at
    // the last drawing.
    const better = gem && Gems.betterThan(gem);
    if (better) Gems.set(this.#place, this.#socket, better, this.#ui.btnSwap);
  }
  onRemove(): void {
    Gems.remove(this.#place, this.#socket, this.#ui.btnRemove);
  }
  onUpgrade(): void {
    const socket = { place: this.#place, socket: this.#socket };
    LayerManager.instance.showDlg(DialogName.BaoshiPopDlg, socket);
  }
  onFill(): void {
    // Works on the whole place, not on the chosen socket; onRaise differs just in the message it
    // sends.
    Gems.all(MsgId.C2S_688, this.#place, this.#ui.btnFill);
  }
  onRaise(): void {
    Gems.all(MsgId.C2S_689, this.#place, this.#ui.btnRaise);
  }
  onHelp(): void {
    PopManager.showRule(LanguageConst.baoshi_4, LanguageConst.baoshi_3);
  }
  onTower(): void {
    MapManager.getInstance().fly2Npc(TOWER_NPC);
    LayerManager.instance.showDlg(DialogName.BaoShiTaDlg);
  }
}
