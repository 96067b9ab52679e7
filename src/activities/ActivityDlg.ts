/*
 * Shows the activities of one window as a list of tabs, with the panel of the selected one beside
 * them. `refresh` reads the link and fills the list from ActiveManager; selecting a tab calls
 * `#show`, which opens the view named by its row. When activities open or close, the list is
 * filled again without a link, so the player's tab is kept where possible.
 */
import { SERVER_DOWN_TYPE } from '../data/const/scenes';
import { ACTIVE_IDS } from '../data/const/systems';
import { getDownSeverImgUrl } from '../data/GameUtils.names';
import { Align, Label, Node, Sprite } from '../engine';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { BaseDialog } from '../ui/BaseDialog';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { RedPointComp } from '../ui/reddots/RedPointComp';
import { RedPointId } from '../ui/reddots/RedPointId';
import { RedPointManager } from '../ui/reddots/RedPointManager';
import { ActiveManager } from './ActiveManager';
import type { ActivityRow } from './schedule';

const HEFU = 'hefuhd';

/** The buttons of the main interface that lead to these windows. */
const buttons: Readonly<Record<string, string>> = {
  [ACTIVE_IDS.Activity_kfhd]: 'so_kfhuodong',
  [HEFU]: 'so_hefuhd',
  [ACTIVE_IDS.Activity_ZQE_tzhd]: 'so_kftouzi',
  [ACTIVE_IDS.Activity_CHUNJIE]: 'so_xcsl',
};

/** What an activity's panel gets. */
export interface ActivityPars {
  readonly data: ActivityRow;
  /** What a link wants of it. */
  readonly pars: unknown;
}

/** Which tab to show: its id within a text, with more for its panel after a ";". */
type Link = string | { readonly tab: string; readonly index?: unknown } | null | undefined;

/** A window of activities, each a tab with the panel that its row names. Written as `<ActivityWindow hdId="…" />`. */
export class ActivityDlg extends BaseDialog<Link> {
  /**
   * Decides which tabs are listed and whose dots are asked for. It should be a key of `buttons`
   * too, or the event in `#show` goes out without an id.
   */
  hdId = '';
  readonly #ui = this.refs({ listCom: List, subNode: Node, empty: Node });
  /** For the panel that is shown next. */
  #subParams: unknown = null;

  override onLoad(): void {
    super.onLoad();
    const { listCom } = this.#ui;
    listCom.keyOf = ({ id }: ActivityRow) => id;
    listCom.selectedCallBack = (node, index, _previous, row: ActivityRow) => {
      listCom.reveal(index);
      this.#show(node, row);
    };
    // Fills the list again only if it disagrees with the news: a tab that has closed, or an open
    // activity that isn't listed. A new status for a tab already there changes nothing.
    this.hear(EventType.ACTIVE_OPEN_CHANGE, ({ id, status }) => {
      const isTab = listCom.dataList.some((row: ActivityRow) => row.id === id);
      if (isTab !== status > 0) this.#list();
    });
    // Plans come and go with their own message, without a change that names their ids.
    this.hear(EventType.KAIFU_HUODONG_TOUZI_REFRESH, () => this.#list());
  }

  override refresh(link: Link): void {
    // Null counts as an object in `typeof`, hence the `{}`; undefined ends up as an empty text.
    // The link `kf_xunbao;2` gives the text `kf_xunbao` and `2` for the panel, and what follows
    // the ";" wins over `index`.
    const { tab = '', index = null } = typeof link === 'object' ? (link ?? {}) : { tab: link };
    const [text, more] = tab.split(';');
    this.#subParams = more ?? index;
    this.#list((id) => text!.includes(id));
  }

  /** Without an answer the tab that is shown stays, if it is still there. */
  #list(isMeant?: (id: string) => boolean): void {
    const { listCom, subNode, empty } = this.#ui;
    const rows = ActiveManager.instance.getTabs(this.hdId);
    listCom.setData(rows, -1, isMeant !== undefined);
    empty.active = !rows.length;
    // With a selection left there is nothing to do. Otherwise the last row whose id is in the
    // link's text is chosen; no match gives -1, which is raised to 0, the first tab.
    if (!rows.length) this.showSubView('', subNode, 1);
    else if (listCom.selectedId < 0)
      listCom.selectedId = Math.max(
        rows.findLastIndex(({ id }) => isMeant?.(id) ?? false),
        0,
      );
  }

  #show(tab: Node, data: ActivityRow): void {
    const dots = RedPointManager.getInstance();
    // A forced dot goes out once its tab is shown. The status is changed first, then the tab and
    // the button of the main interface are told to look again.
    if (dots.getForceStatus(this.hdId, data.id)) {
      dots.updateForceRedStatus(this.hdId, data.id);
      tab.getComponent(RedPointComp)!.refreshHuodong();
      EventCenter.instance.emit(EventType.ACTIVE_LOCAL_STATUS_REFRESH, { id: buttons[this.hdId]! });
    }
    const pars: ActivityPars = { data, pars: this.#subParams };
    // Used up by the first panel, so that a tab chosen later doesn't get what the link meant for
    // another.
    this.#subParams = null;
    this.showSubView(data.viewId, this.#ui.subNode, 1, pars);
  }
}

/**
 * A tab with its name, its dot and, if the row has one, an icon. Name and place are set on both
 * labels, and the place is set with or without an icon, so a node that gets another row doesn't
 * keep the old indent: 53 beside an icon, 17 without.
 */
export class ActivityTab extends ListItem<ActivityRow> {
  readonly #ui = this.refs({ txt: Label, txtOn: Label, icon_left: Sprite });

  override updateByDataSource(): void {
    const { id, activeName, iconLeft } = this.dataSource!;
    const { txt, txtOn, icon_left } = this.#ui;
    txt.string = txtOn.string = activeName;
    this.getComponent(RedPointComp)!.setHuodongMain([RedPointId.huodong], id, true);
    icon_left.node.active = iconLeft !== '';
    for (const { node } of [txt, txtOn]) {
      const place = node.getComponent(Align)!;
      place.left = iconLeft ? 53 : 17;
      place.apply();
    }
    if (iconLeft) this.loadRemoteImg(getDownSeverImgUrl(SERVER_DOWN_TYPE.KFHUIMG_NAME, iconLeft), icon_left);
  }
}
