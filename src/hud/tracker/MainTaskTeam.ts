/*
 * Switches one place of the phone's screen between tasks, team and the event of the map. Choosing
 * a tab, folding, and the start or end of an event all change a few fields and then call the same
 * method, which derives from them what is visible. The event's panel arrives later through a
 * callback and is kept until the event ends.
 */
import { Node, Sprite } from '../../engine';
import { EventType } from '../../kit/EventType';
import { MapControl } from '../../play/MapControl';
import type { BaseView } from '../../ui/BaseView';
import { MsgManager } from '../../ui/messages/MsgManager';
import { SysOpenManager } from '../../ui/opening/SysOpenManager';
import { Tab } from '../../ui/Tab';
import { TaskTracker } from './TaskTracker';

const Page = { tasks: 0, team: 1 } as const;

/**
 * On phones tasks and team share a place, and the event of a map takes that of the tasks. Its way out and the time that
 * is left stay beside whatever is shown.
 */
export class MainTaskTeam extends TaskTracker {
  readonly #ui = this.refs({
    tab: Tab,
    taskNode: Node,
    teamNode: Node,
    activityNode: Node,
    switchBtn: Sprite,
  });
  notFold = true;
  isActivityTrack = false;
  #panel: BaseView | null = null;

  override onLoad(): void {
    super.onLoad();
    const { tab, teamNode } = this.#ui;
    tab.bindSelectHandler((page) => this.#choose(page));
    // Without content for the team its tab is hidden.
    tab.setTabShowOrHide(Page.team, teamNode.children.length > 0);
    this.hear(EventType.ADD_TRACK, this.#follow);
    this.hear(EventType.REMOVE_TRACK, this.#forget);
    tab.selectIndex = Page.tasks;
    const { curPath } = MapControl.instance;
    // The event may have begun before this view was loaded, and then ADD_TRACK is not heard any
    // more.
    if (curPath) this.#follow(curPath);
  }

  #choose(page: number): void {
    if (page === Page.team && !SysOpenManager.instance.isOpenById('so_zudui')) {
      // While the team is not yet open to the player, the choice goes back to the tasks and a
      // message tells him.
      this.#ui.tab.selectIndex = Page.tasks;
      MsgManager.showError('e_team1');
    } else this.#show();
  }

  onFold(): void {
    this.notFold = !this.notFold;
    this.#ui.switchBtn.frame = `tasks/mainui_m_pic${this.notFold ? 16 : 17}`;
    this.#show();
  }

  #show(): void {
    const { tab, taskNode, teamNode, activityNode } = this.#ui;
    const shows = (page: number) => this.notFold && tab.selectIndex === page;
    taskNode.active = shows(Page.tasks) && !this.isActivityTrack;
    teamNode.active = shows(Page.team);
    // The event's node does not depend on the tab or the fold; the panel is told below to hide its
    // main view, and what else it has can stay.
    activityNode.active = this.isActivityTrack;
    this.#panel?.setViewActive(shows(Page.tasks));
  }

  #follow(panel: string): void {
    this.isActivityTrack = true;
    // Hides the tasks at once; the callback shows again when the panel is there to be switched.
    this.#show();
    this.showSubView(panel, this.#ui.activityNode, 1, null, ({ uiPane }) => {
      this.#panel = uiPane;
      this.#show();
    });
  }
  #forget(panel: string): void {
    this.isActivityTrack = false;
    // Forgotten before the view is hidden, so that #show does not address a panel that has gone.
    this.#panel = null;
    this.hideSubView(panel, true);
    this.#show();
  }
}
