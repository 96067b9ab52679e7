import { Node, Sprite } from '../../engine';
import { EventType } from '../../kit/EventType';
import { MapControl } from '../../play/MapControl';
import { BaseView } from '../../ui/BaseView';
import { MsgManager } from '../../ui/messages/MsgManager';
import { SysOpenManager } from '../../ui/opening/SysOpenManager';
import { Tab } from '../../ui/Tab';

const Page = { tasks: 0, team: 1 } as const;

/** On phones tasks and team share a place, and the event of a map takes that of the tasks. */
export class MainTaskTeam extends BaseView {
  readonly #ui = this.refs({
    tab: Tab,
    taskNode: Node,
    teamNode: Node,
    activityNode: Node,
    switchBtn: Sprite,
  });
  notFold = true;
  isActivityTrack = false;

  override onLoad(): void {
    super.onLoad();
    const { tab, teamNode } = this.#ui;
    tab.bindSelectHandler((page) => this.#choose(page));
    tab.setTabShowOrHide(Page.team, teamNode.children.length > 0);
    this.hear(EventType.ADD_TRACK, this.#follow);
    this.hear(EventType.REMOVE_TRACK, this.#forget);
    tab.selectIndex = Page.tasks;
    const { curPath } = MapControl.instance;
    if (curPath) this.#follow(curPath);
  }

  #choose(page: number): void {
    if (page === Page.team && !SysOpenManager.instance.isOpenById('so_zudui')) {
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
    activityNode.active = shows(Page.tasks) && this.isActivityTrack;
    teamNode.active = shows(Page.team);
  }

  #follow(panel: string): void {
    this.isActivityTrack = true;
    this.#show();
    this.showSubView(panel, this.#ui.activityNode);
  }
  #forget(panel: string): void {
    this.isActivityTrack = false;
    this.hideSubView(panel, true);
    this.#show();
  }
}
