/*
 * Shows how many small trees are counted and whether the big one is awaited, there or beaten. Two
 * server messages of the same shape both end in #show(), which repaints the whole panel from a
 * single reply. Only the big tree's id is kept between replies, and an attack starts only once it
 * is known.
 */
import { COLOR_CONST, greenIf } from '../../data/const/colours';
import { Label, Node } from '../../engine';
import { rooms } from '../../kit/rooms';
import { NetClient } from '../../net/NetClient';
import { MsgId } from '../../net/proto/MsgId';
import type { GoldTreeResp } from '../../net/proto/messages';
import { PlayerControl } from '../../play/PlayerControl';
import { Tracker } from './Tracker';

const { RED, YELLOW } = COLOR_CONST;
/** Of the big tree; any other is beaten. */
const Tree = { there: 1, awaited: 2 } as const;
/** The icons of the event. */
const ACTIVITIES = ['hd0010', 'hd0011'];

/** Small trees of gold, and then the big one. */
export class HuangjinshuTrack extends Tracker {
  readonly #ui = this.refs({
    txtCount: Label,
    txtTree: Label,
    txtState: Label,
    beaten: Node,
    btnAttack: Node,
  });
  #treeId = '';

  override onLoad(): void {
    super.onLoad();
    this.hear(MsgId.S2C_894, (_code, reply) => reply && this.#show(reply));
    this.hear(MsgId.S2C_900, (_code, reply) => reply && this.#show(reply));
  }
  override refresh(): void {
    NetClient.sendMsg(MsgId.C2S_900);
  }

  #show({ time, count, total, status, bigTreeId }: GoldTreeResp): void {
    const { txtCount, txtTree, txtState, beaten, btnAttack } = this.#ui;
    this.countDown(time);
    txtCount.string = `${count}/${total}`;
    txtCount.color = count > 0 ? YELLOW : RED;
    // Status 0 with no time left ends the event and takes its icons away. With time still left
    // they stay.
    if (status === 0 && !(time > 0)) for (const id of ACTIVITIES) rooms.activities.showActive(id, false);
    if (status === Tree.there) this.#treeId = bigTreeId;
    btnAttack.active = status === Tree.there;
    // Whatever is neither 1 nor 2 counts as beaten, 0 included.
    beaten.active = status !== Tree.there && status !== Tree.awaited;
    txtTree.string = status === Tree.awaited ? '1' : '1/1';
    txtState.string = status === Tree.there ? '(已出现)' : status === Tree.awaited ? '(未出现)' : '(已击败)';
    txtState.color = greenIf(status === Tree.there);
  }

  onAttack(): void {
    if (!this.#treeId) return;
    const control = PlayerControl.getInstance();
    control.stopAutoMove();
    control.startAutoFight();
  }
}
