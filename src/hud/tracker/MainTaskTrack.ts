/*
 * Shows tasks, the event of the map and quick links beside the map, and folds them away. The fold,
 * the selected tab and the event's panel together decide what is visible, and one method applies
 * them after each change. An event opens its own tab, loads its panel and unfolds the tracker; its
 * end removes the panel and returns to the tasks. The links are rebuilt when the role's level
 * changes.
 */
import { ConfigManager } from '../../data/config/ConfigManager';
import type { RowOf } from '../../data/config/rows';
import { COLOR_CONST } from '../../data/const/colours';
import { Node, RichText } from '../../engine';
import { EventType } from '../../kit/EventType';
import { MapControl } from '../../play/MapControl';
import type { BaseView } from '../../ui/BaseView';
import { List } from '../../ui/List';
import { ListItem } from '../../ui/ListItem';
import { HtmlUtils } from '../../ui/markup/HtmlUtils';
import { onRichLink } from '../../ui/markup/richLink';
import { Tab } from '../../ui/Tab';
import { TaskTracker } from './TaskTracker';

const Page = { tasks: 0, event: 1 } as const;

/** Maps with a way out for players with a mouse, whatever boss lives there. */
const EXITS = [3011, 3012, 3013, 3014, 3112, 3113, 3114, 3115, 3212, 3213, 3214, 3215].map(String);

/** Links of one kind, side by side. */
export class QuickLinks extends ListItem<readonly RowOf<'QuickLinkData'>[]> {
  readonly #ui = this.refs({ links: RichText });

  override updateByDataSource(): void {
    const rows = this.dataSource!;
    const links = rows.map(({ title, cmd }) => HtmlUtils.addLinkHtml(title, cmd ?? '', COLOR_CONST.GREEN));
    // The rows of a group share one kind, so the first one names it; a group must therefore not be
    // empty.
    const name = HtmlUtils.setColor(rows[0]!.typeName, COLOR_CONST.TITLE);
    this.#ui.links.string = [name, ...links].join(' ');
    this.#ui.links.onLink = onRichLink;
  }
}

/** Beside the map: tasks, the event of the map, and ways to places. It can be put away. */
export class MainTaskTrack extends TaskTracker {
  readonly #ui = this.refs({
    btnLeft: Node,
    btnRight: Node,
    tab: Tab,
    boxTask: Node,
    boxTrack: Node,
    listLink: List,
  });
  isShow = true;
  /** That of the map's event. */
  #panel: BaseView | null = null;

  override onLoad(): void {
    super.onLoad();
    this.#ui.tab.bindSelectHandler(() => this.#show());
    this.hear(EventType.ADD_TRACK, this.#follow);
    this.hear(EventType.REMOVE_TRACK, this.#forget);
    this.hear(EventType.ROLE_ATTR_LEVEL_CHANGE, this.#link);
    this.#link();
    const { curPath } = MapControl.instance;
    // Starts with the tasks and the event's tab hidden; an event already running then takes over.
    this.#select(Page.tasks);
    if (curPath) this.#follow(curPath);
  }

  protected override hasExit(mapId: string): boolean {
    // The listed maps are added to those for which the base class finds an exit.
    return EXITS.includes(mapId) || super.hasExit(mapId);
  }

  #link(): void {
    const [types, links] = ConfigManager.getQuickDatas();
    // One row for each type, in the order of the types.
    this.#ui.listLink.setData(types.map((type) => links.get(type)));
    this.#ui.listLink.node.active = types.length > 0;
  }

  onOpen(): void {
    this.isShow = true;
    this.#show();
  }
  onFold(): void {
    this.isShow = false;
    this.#show();
  }

  #show(): void {
    const { btnLeft, btnRight, tab, boxTask, boxTrack } = this.#ui;
    btnLeft.active = !this.isShow;
    btnRight.active = this.isShow;
    boxTask.active = this.isShow && tab.selectIndex === Page.tasks;
    // Depends on the panel and not on the fold: when folded, the panel hides just its main view.
    boxTrack.active = this.#panel !== null;
    this.#panel?.setViewActive(this.isShow && tab.selectIndex === Page.event);
  }

  #select(page: number): void {
    const { tab } = this.#ui;
    // The event's tab is there only while an event is followed, so returning to the tasks takes it
    // away.
    tab.setTabShowOrHide(Page.event, page === Page.event);
    tab.selectIndex = page;
    this.#show();
  }

  #follow(panel: string): void {
    // A new event unfolds a tracker that was put away.
    this.isShow = true;
    this.showSubView(panel, this.#ui.boxTrack, 1, null, ({ uiPane }) => {
      this.#panel = uiPane;
      this.#show();
    });
    // The tab changes without waiting for the panel, which appears when the callback above runs.
    this.#select(Page.event);
  }
  #forget(panel: string): void {
    this.#panel = null;
    this.hideSubView(panel, true);
    // Clears what the panel has left in the box, so that the next event starts with an empty one.
    this.#ui.boxTrack.destroyChildren();
    this.#select(Page.tasks);
  }
}
