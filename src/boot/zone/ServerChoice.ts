/*
 * Shows the servers of one group at a time, next to those where the player was last. show keeps
 * the server list for the drawing of the rows and sets up the tabs; a toggled tab fills the second
 * list with its group's numbers.
 */
import { Label, Node, Sprite, type Toggle } from '../../engine';
import { List } from '../../ui/List';
import { lastServers, type ServerGroup, type ServerList, serverGroups } from './gateway';
import { SidePanel } from './SidePanel';

/** All servers, in groups, and those where the player was last. The node of each row holds the server's number. */
export class ServerChoice extends SidePanel {
  /** The name of a server; the scene knows it. */
  nameOf: (index: number) => string = String;
  readonly #ui = this.refs({ svrList1: List, svrList2: List, lastLogin: Node, txtNone: Node });
  #servers: ServerList | null = null;

  override onLoad(): void {
    super.onLoad();
    this.#ui.svrList2.renderCallback = (row, _i, index: number) => this.#drawServer(row, index);
  }

  /** With null it is empty until the answer comes. */
  show(servers: ServerList | null): void {
    this.node.active = true;
    this.#servers = servers;
    const { svrList1, svrList2, lastLogin, txtNone } = this.#ui;
    const last = servers ? lastServers(servers) : [];
    // Said only once the servers are known; with null there is no answer yet.
    txtNone.active = servers !== null && !last.length;
    // Rows without a server are hidden, and servers beyond the last row are left out.
    lastLogin.children.forEach((row, i) => {
      row.active = i < last.length;
      if (row.active) this.#name(row, last[i]!);
    });
    svrList2.setData(null);
    const groups = servers && serverGroups(servers);
    const newest = groups?.findIndex(({ list }) => list.includes(servers!.max)) ?? 0;
    // Starts on the group with the server max. findIndex gives -1 if no group has it, and then the
    // first one is taken.
    this.showTabs(svrList1, groups, ({ name }) => name, Math.max(newest, 0));
    svrList1.scrollTo(0);
  }

  svrToggleEvents(toggle: Toggle): void {
    const group = this.#ui.svrList1.dataList[toggle.node.siblingIndex] as ServerGroup;
    this.#ui.svrList2.setData(group.list);
    this.#ui.svrList2.scrollTo(0);
  }

  #drawServer(row: Node, index: number): void {
    const { max, newServer } = this.#servers!;
    this.#name(row, index, index >= max && index === newServer ? '(刚开一秒)' : '');
  }

  #name(row: Node, index: number, more = ''): void {
    row.data = index;
    row.getChild('name', Label)!.string = this.nameOf(index) + more;
    // With max at 12, server 12 gets zonesvr_dot1 and server 11 zonesvr_dot.
    const isNew = index >= this.#servers!.max;
    row.getChild('imgStatus', Sprite)!.frame = `zoneServer/zonesvr_dot${isNew ? 1 : ''}`;
  }
}
