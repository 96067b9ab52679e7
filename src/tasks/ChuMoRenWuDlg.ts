/*
 * Shows the present hunt with its monsters, progress and rewards or, when none is left for the
 * day, the two closing rewards. `refresh` asks the server, keeps the reply in `#hunt` and draws
 * one of the two views from it. Handing in a hunt or taking a closing reward ends in `#goOn`,
 * which drops the old task and refreshes, and so brings the next state from the server. Accepting
 * a hunt or going to it closes the window instead.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { greenIf } from '../data/const/colours';
import { TASK_STATUS, TASK_TYPE } from '../data/const/tasks';
import { GlobalData } from '../data/player/GlobalData';
import { LanguageConst } from '../data/text/LanguageConst';
import { Button, isValid, Label, Node, RichText } from '../engine';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { GetHuanTaskMsg } from '../net/proto/messages';
import { BaseDialog } from '../ui/BaseDialog';
import { itemsOf } from '../ui/cells';
import { List } from '../ui/List';
import { MyComponent } from '../ui/MyComponent';
import { MsgManager } from '../ui/messages/MsgManager';
import { SysOpenManager } from '../ui/opening/SysOpenManager';
import { UIDressComp } from '../world/dress/UIDressComp';
import { TaskManager } from './TaskManager';

const { TASK_STATE_CAN_ACCEPT, TASK_STATE_ACCEPTED, TASK_STATE_COMPLETE } = TASK_STATUS;
const { taskloop_btn1, taskloop_btn2, taskloop_btn3, taskloop_1, taskloop_2 } = LanguageConst;

type Hunt = Pick<GetHuanTaskMsg, 'id' | 'status' | 'count' | 'isUse'>;

/** The two rewards of a day that is done; the sum of those that were taken comes from the server. */
const Final = { usual: 1, doubled: 2 } as const;

/**
 * Values are text, even where they hold numbers or lists. A missing row or value gives '0', so
 * that callers can use `Number` and `split` without a check.
 */
const parameter = (key: string): string =>
  ConfigManager.getData(DataFileName.TaskLoopParData, key)?.value ?? '0';

/** A monster that is hunted. */
export class HuntTarget extends MyComponent<RowOf<'MonsterData'>> {
  readonly #ui = this.refs({ node_monster: UIDressComp, box_name: Label, complete: Node, zhezhao: Node });

  override updateByDataSource(): void {
    const { resId, name } = this.dataSource!;
    this.#ui.node_monster.changeRes(resId);
    this.#ui.box_name.string = name;
  }
  set isOver(over: boolean) {
    this.#ui.complete.active = this.#ui.zhezhao.active = over;
  }
}

/** Hunts that come one after the other, so many a day, and what waits behind the last one. */
export class ChuMoRenWuDlg extends BaseDialog {
  readonly #ui = this.refs({
    lay_condition: Node,
    txt_tasknum: Label,
    txt_count: Label,
    txt_name: RichText,
    box_item: List,
    btn_accecpt: Button,
    btn_goto: Button,
    btn_get: Button,
    img_monster: [HuntTarget],
    lay_reward: Node,
    box_item1: List,
    box_item2: List,
    btn_getreward: Button,
    btn_getreward_txt: Label,
    btn_getreward2: Button,
    btn_getreward2_txt: Label,
    txt_status: Label,
    txt_3: Node,
  });
  #hunt: Hunt | null = null;

  override onLoad(): void {
    super.onLoad();
    // The server offers harder ones to whoever has risen.
    this.watch([NET_ATT.net_level, NET_ATT.net_zslevel], this.refresh);
    const { lay_condition, lay_reward, box_item2, btn_getreward2, txt_3, txt_status } = this.#ui;
    // Neither before it is known which of them it is.
    lay_condition.active = lay_reward.active = false;
    // Later drawing fills in contents but does not set `active` on these four nodes, so what is
    // hidden here stays hidden.
    if (!SysOpenManager.isOpenRecharge()) {
      for (const node of [box_item2.node, btn_getreward2.node, txt_3, txt_status.node]) node.active = false;
    }
  }

  override refresh(): void {
    this.ask(MsgId.C2S_235, null, (hunt) => {
      // Kept for the button handlers, which get no arguments and read the id and the count here.
      this.#hunt = hunt;
      this.#draw(hunt);
    });
  }

  #draw(hunt: Hunt): void {
    const { txt_tasknum, lay_condition, lay_reward, img_monster } = this.#ui;
    // `count` is what is left of the day, the present hunt included, so 1 still shows a hunt and 0
    // the closing rewards.
    const isOver = hunt.count <= 0;
    const row = TaskManager.getTaskConfigById(hunt.id);
    txt_tasknum.string = String(hunt.count);
    txt_tasknum.color = greenIf(!isOver);
    img_monster.forEach((picture, i) => {
      const monster = ConfigManager.getData(DataFileName.MonsterData, row?.resIds?.[i] ?? '');
      // A slot for which no monster is found is hidden, as a hunt may name fewer monsters than
      // there are pictures.
      picture.node.active = monster !== null;
      picture.dataSource = monster;
      picture.isOver = isOver;
    });
    lay_condition.active = !isOver;
    lay_reward.active = isOver;
    if (isOver) this.#drawFinal(hunt);
    else if (row) this.#drawHunt(hunt, row);
  }

  #drawHunt({ id, status, count }: Hunt, row: RowOf<'TaskData'>): void {
    const { txt_count, txt_name, box_item, btn_accecpt, btn_goto, btn_get } = this.#ui;
    const isDone = status === TASK_STATE_COMPLETE;
    const need = row.finishConditionPars?.[0] ?? '0';
    // A finished hunt counts as full whatever its record says. Otherwise the first counter of the
    // player's own task is used, or 0 where there is no such task yet: `0/5` at first, `3/5`
    // later.
    const done = isDone ? need : (TaskManager.getTaskById(id)?.count[0] ?? 0);
    txt_count.string = `${done}/${need}`;
    txt_count.color = greenIf(isDone);
    // One that is only offered tells its goal, too.
    txt_name.string = TaskManager.getTaskText(row, isDone ? status : TASK_STATE_ACCEPTED, Number(done));
    // Most goals tell how far one is.
    txt_count.node.active = !txt_name.string.includes(txt_count.string);
    btn_accecpt.node.active = status === TASK_STATE_CAN_ACCEPT;
    btn_goto.node.active = status === TASK_STATE_ACCEPTED;
    btn_get.node.active = isDone;
    // With `finishTimes` at 10 and 8 left, 2 are done, so index 2, the third of the rates, applies
    // to the present hunt. Where the list is too short or the entry is empty, the rate is 1.
    const huntsDone = Number(parameter('finishTimes')) - count;
    const rate = Number(parameter('awardRates').split(';')[huntsDone] || 1);
    const rewards = TaskManager.getRewardItems(row.finishResult, row.finishResultPars);
    // Rounding up keeps counts whole: 5 pieces at a rate of 1.5 become 8. Each reward is copied,
    // so the ones from `TaskManager` keep their own counts.
    box_item.setData(rewards.map((reward) => ({ ...reward, count: Math.ceil(reward.count * rate) })));
  }

  #drawFinal({ isUse: taken }: Hunt): void {
    const { box_item1, box_item2, txt_status } = this.#ui;
    box_item1.setData(itemsOf(parameter('appendItems')));
    box_item2.setData(itemsOf(parameter('appendItemsDouble')));
    const draw = (button: Button, caption: Label, final: number, text: string) => {
      // `isUse` is a set of bits: 1 for the usual reward, 2 for the doubled one, 3 for both. With
      // 1, `1 & 1` locks the first button, while `1 & 2` is 0 and leaves the second free.
      const isTaken = (taken & final) > 0;
      button.interactable = !isTaken;
      caption.string = isTaken ? taskloop_btn3 : text;
    };
    const { btn_getreward, btn_getreward_txt, btn_getreward2, btn_getreward2_txt } = this.#ui;
    draw(btn_getreward, btn_getreward_txt, Final.usual, taskloop_btn1);
    draw(btn_getreward2, btn_getreward2_txt, Final.doubled, taskloop_btn2);
    const hasPaid = GlobalData.playerData.todayRealRecharge > 0;
    txt_status.string = hasPaid ? taskloop_2 : taskloop_1;
    txt_status.color = greenIf(hasPaid);
  }

  onAccept(): void {
    // Stops before the first reply has come and when no hunt is left.
    if (!this.#hunt?.count) return;
    const { id } = this.#hunt;
    NetClient.ask(
      MsgId.C2S_233,
      { strValue: id },
      ({ strValue, intValue: status }) => {
        // Recorded even if the window has closed meanwhile, since the server has already answered;
        // only `#go` needs a living window. It has to come first, because `#go` hands over nothing
        // but the id.
        TaskManager.addTaskById(strValue, status);
        if (isValid(this)) this.#go(strValue);
      },
      this.#ui.btn_accecpt,
    );
  }
  onGo(): void {
    if (this.#hunt?.count) this.#go(this.#hunt.id);
  }
  #go(id: string): void {
    TaskManager.doTaskById(id);
    this.onClickCloseBtn();
  }
  onGet(): void {
    if (!this.#hunt?.count) return;
    // `#goOn` is an arrow field, so it keeps its `this` when passed as a bare callback.
    NetClient.ask(MsgId.C2S_234, { strValue: this.#hunt.id }, this.#goOn, this.#ui.btn_get);
  }

  onFinal(): void {
    NetClient.ask(MsgId.C2S_236, { intValue: Final.usual }, this.#goOn, this.#ui.btn_getreward);
  }
  onDoubled(): void {
    // The same condition as `hasPaid` in `#drawFinal`, so the status line and the button agree.
    if (GlobalData.playerData.todayRealRecharge > 0) {
      NetClient.ask(MsgId.C2S_236, { intValue: Final.doubled }, this.#goOn, this.#ui.btn_getreward2);
    } else MsgManager.showErrorText('真实充值任意金额可领取');
  }

  /** The server has the next one. */
  readonly #goOn = (): void => {
    // Done even when the window is gone, so that a finished hunt does not stay among the accepted
    // tasks. It precedes `refresh`, which would otherwise draw beside the old record.
    TaskManager.removeTaskAcceptedByType(TASK_TYPE.TASK_CHUMO);
    if (isValid(this)) this.refresh();
  };
}
