import { NET_ATT } from '../data/attr/NetAtt';
import { greenIf } from '../data/const/colours';
import { SERVER_DOWN_TYPE } from '../data/const/scenes';
import { ACTIVE_STATUS } from '../data/const/systems';
import { DownLoadUtils } from '../data/files/DownLoadUtils';
import { getDownSeverImgUrl } from '../data/GameUtils.names';
import { GlobalData } from '../data/player/GlobalData';
import { ownReason } from '../data/use';
import { Button, isValid, Label } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { EventType } from '../kit/EventType';
import { format } from '../kit/format';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import type { Reply } from '../net/MessageProto';
import { MsgId } from '../net/proto/MsgId';
import { CmdUtils } from '../ui/CmdUtils';
import { itemsOf } from '../ui/cells';
import type { Reward } from '../ui/RewardRow';
import { RewardsView } from '../ui/RewardsView';
import { ActiveConfigManager, type RewardRow } from './ActiveConfigManager';
import { ActiveManager } from './ActiveManager';
import type { ActivityPars } from './ActivityDlg';
import { type ActivityRow, ActivityType } from './schedule';

type Entry = Reply<1111>['list'][number];

const { Active_CanGet, Active_HasGet } = ACTIVE_STATUS;

/** How often a reward can be had; 0: without a limit. */
export const limitOf = ({ receiveCount, personCount }: RewardRow): number =>
  Number(receiveCount || personCount || 0);
export const targetOf = ({ conditionMagicPars }: RewardRow): number =>
  Number(conditionMagicPars?.[0]?.[0] ?? 0);

/** By day and rebirth. */
export function isListed({ showCondition }: RewardRow): boolean {
  if (!showCondition) return true;
  const [day, rebirth] = showCondition.split(',').map(Number);
  return SvrTimeUtils.getOpenServerDay() >= day! && GlobalData.playerData.zsLevel >= rebirth!;
}

/**
 * The panel of an activity, laid out by `ActivityPage`. One panel serves many: it shows only what the server has told
 * about the activity that is open now.
 */
export abstract class ActivityView extends RewardsView<ActivityPars> {
  /** For activities without one of their own. */
  protected readonly picture: string = '';
  /** Of the activity that is shown. */
  protected data!: ActivityRow;
  /** Null until the server has told it. */
  protected state: Reply<1111> | null = null;
  /** What the server has told of each reward. */
  protected readonly told = new Map<string, Entry>();
  /** The activity for which an answer is on the way. */
  #asked = '';
  readonly #ui = this.refs({ getBtn: Button, 'getBtn/txt': Label });

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.ACTIVE_STATUS_CHANGE, ({ id }) => {
      if (id === this.data?.id && this.running) this.draw();
    });
    // What he does goes on while the page is open: each kill brings experience.
    this.watch([NET_ATT.attr_exp], this.requestOnce);
    this.hearReply(MsgId.S2C_1114, ({ strValue: id }) => id === this.data?.id && this.requestOnce());
    // Also after a new connection, when what is open is told anew.
    for (const change of [EventType.RECHARGE_SUCCESS, MsgId.S2C_882])
      this.hear(change, () => this.running && this.requestRes());
  }

  override refresh({ data }: ActivityPars): void {
    if (data.id !== this.data?.id) this.forget();
    this.data = data;
    const { activeName, desc, type, cmd } = data;
    this.showHead(activeName, this.banner(data), desc);
    this.page.txtTotal.string = '';
    // The server tells how long one goes on that the operator has switched on.
    this.countDown(type === ActivityType.operating ? null : ActiveManager.instance.leftOf(data));
    this.#ui.getBtn.node.active = cmd !== '';
    this.#ui['getBtn/txt'].string = cmd.split('@')[0]!;
    this.draw();
    this.requestRes();
  }

  /** The path of its picture. */
  protected banner({ activenameimg: name, imgBg }: ActivityRow): string {
    if (name) return getDownSeverImgUrl(SERVER_DOWN_TYPE.KFHUIMG_NAME, name);
    const path = imgBg || this.picture;
    return path && DownLoadUtils.getImgUrl(path);
  }

  /** Another activity: nothing of the last one may be seen or pressed. */
  protected forget(): void {
    this.state = null;
    this.told.clear();
  }

  /** Leads to where progress is made. */
  onGo(): void {
    CmdUtils.clickText(this.data.cmd.split('@')[1]);
  }

  protected requestRes(): void {
    const { id } = this.data;
    this.#asked = id;
    ActiveManager.instance.sendMsg(id, (reply, code) => {
      if (this.#asked === id) this.#asked = '';
      if (code !== 0 || !reply) return;
      for (const entry of reply.list) this.keep(id, entry);
      if (reply.list.length) ActiveManager.instance.recheck(id);
      if (isValid(this) && this.data.id === id) this.#show(reply);
    });
  }

  /** For what may change many times in a second. */
  protected requestOnce(): void {
    if (this.running && this.#asked !== this.data.id) this.requestRes();
  }

  #show(reply: Reply<1111>): void {
    this.state = reply;
    for (const entry of reply.list) this.told.set(entry.id, entry);
    if (this.data.type === ActivityType.operating) this.countDown(reply.time ?? null);
    this.draw();
  }

  protected keep(activityId: string, { id, status }: Entry): void {
    ActiveManager.instance.updateSubActiveStatus(activityId, id, status, false);
  }

  // ---- its rewards ----

  protected get rows(): RewardRow[] {
    return ActiveConfigManager.getRewards(this.data);
  }

  protected statusOf({ pid, id }: RewardRow): number {
    return ActiveManager.instance.getSubActiveStatus(pid, id);
  }

  /** How often it was taken. */
  protected takenOf({ id }: RewardRow): number {
    return this.told.get(id)?.count ?? 0;
  }

  /** Why something is not sold although it has not been bought so often: nothing in it would be of use. */
  protected refusalOf(row: RewardRow): string | null {
    const isSoldOut = limitOf(row) > 0 && this.takenOf(row) >= limitOf(row);
    if (this.statusOf(row) !== Active_HasGet || isSoldOut) return null;
    const [item] = itemsOf(row.awardMagicPars);
    return item ? ownReason(ItemManager.getValyeByJob(item.id)) : null;
  }

  /** How often it can still be had, or why it is of no use. */
  protected noteOf(row: RewardRow, word = '限购') {
    const limit = limitOf(row);
    const left = Math.max(limit - this.takenOf(row), 0);
    const refusal = this.refusalOf(row);
    return {
      note: refusal ?? (limit ? `${word}:${left}/${limit}` : '无限制'),
      noteColor: greenIf(!refusal && (!limit || left > 0)),
    };
  }

  protected draw(): void {
    this.showRewards(this.state ? this.rows.filter((row) => this.isShown(row)).map(this.#rewardOf) : []);
  }

  protected isShown(row: RewardRow): boolean {
    return isListed(row);
  }

  readonly #rewardOf = (row: RewardRow): Reward => ({
    text: format(row.desc, targetOf(row)),
    items: itemsOf(row.awardMagicPars),
    status: this.statusOf(row),
    take: () => this.take(row),
    ...this.describe(row),
  });

  /** What a kind of panel says otherwise about a reward. */
  protected describe(_row: RewardRow): Partial<Reward> {
    return {};
  }

  protected take(row: RewardRow): void {
    if (this.statusOf(row) === Active_CanGet) this.send(row);
  }

  /** Claims, buys or exchanges. */
  protected send(row: RewardRow): void {
    const { data } = this;
    ActiveManager.instance.sendMsgReward(row.pid, row.id, (_reply, code) => {
      const isHere = isValid(this) && this.data === data;
      if (code === 0) {
        const count = this.takenOf(row) + 1;
        if (isHere)
          this.told.set(row.id, { id: row.id, str: '', status: 0, ...this.told.get(row.id), count });
        this.taken(row);
      }
      if (!isHere) return;
      if (code === 0) this.draw();
      // The server knows better: an answer may have been lost.
      else this.requestRes();
    });
  }

  protected taken({ pid, id }: RewardRow): void {
    ActiveManager.instance.updateSubActiveStatus(pid, id, Active_HasGet, true);
  }
}
