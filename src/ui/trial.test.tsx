/** Three small windows as the features write them: a list of rewards, a form, a question. */
import { beforeEach, expect, test } from 'vitest';
import {
  Cell,
  CheckBox,
  Input,
  MainButton,
  Popup,
  Row,
  Scroll,
  SecondButton,
  Stepper,
  Txt,
  times,
  Window,
} from '#theme';
import {
  Button,
  EditBox,
  engine,
  input,
  Label,
  Node,
  on,
  type PointerInput,
  sceneRoot,
  Toggle,
} from '../engine';
import { click, settle, step, type } from '../engine/headless';
import { EventCenter } from '../kit/EventCenter';
import { EventProxy } from '../kit/EventProxy';
import { EventType } from '../kit/EventType';
import { TimeDisplay } from '../kit/TimeDisplay';
import { BaseDialog } from './BaseDialog';
import { open, startWindows } from './headless';
import { LayerManager } from './LayerManager';
import { List } from './List';
import { ListItem } from './ListItem';
import { NumberStepper } from './NumberStepper';
import { TimerComp } from './TimerComp';
import { DialogLayer } from './windowConst';

/**
 * What the windows hand over, in order. The tests read it in place of a server.
 */
const sent: unknown[] = [];

interface Reward {
  readonly day: number;
  readonly items: readonly number[];
  /**
   * With 0 the button is there but cannot be pressed, with 1 it can, and with 2 the text stands in
   * its place.
   */
  status: number;
}

class RewardRow extends ListItem<Reward> {
  readonly #ui = this.refs({ txtDay: Label, cell: [Node], btnGet: Button, txtGot: Node });

  override updateByDataSource() {
    const { day, items, status } = this.dataSource!;
    const { txtDay, cell, btnGet, txtGot } = this.#ui;
    txtDay.string = `第${day}天`;
    cell.forEach((node, i) => {
      // The row has four cells. With two items the last two are hidden, and since rows may be
      // filled again, each cell is set either way.
      node.active = i < items.length;
      // Only a missing item becomes empty; the 0 in the first reward is still written.
      node.getChild('txtNum', Label)!.string = items[i] ?? '';
    });
    btnGet.node.active = status < 2;
    btnGet.interactable = status === 1;
    txtGot.active = status === 2;
  }

  /**
   * Only reports the day. The row changes later, when the event of success arrives.
   */
  onGet() {
    sent.push(this.dataSource!.day);
  }
}

class VipDlg extends BaseDialog {
  /**
   * The same records the list was given, kept so that a change to one of them reaches its row.
   */
  rewards: Reward[] = [];
  readonly #ui = this.refs({ list: List, timer: TimerComp });

  override onLoad() {
    super.onLoad();
    EventProxy.create(this.node).addEvent(EventType.VIP_GET_REWARD_SUC, this.#got, this);
  }
  override refresh({ rewards, left }: { rewards: Reward[]; left: number }) {
    this.rewards = rewards;
    this.#ui.list.setData(rewards);
    this.#ui.timer.init('剩余{0}', '已结束', TimeDisplay.Display_2);
    this.#ui.timer.startTimer(left);
  }
  /**
   * The record is changed first and its row refreshed after, as the row reads its status from the
   * record. The day must be one of those in the list.
   */
  #got(day: number) {
    this.rewards.find((reward) => reward.day === day)!.status = 2;
    this.#ui.list.updateItemByFun((reward: Reward) => reward.day === day);
  }
}

const Rewards = () => (
  <Window title="每日好礼" width={760} height={680}>
    <VipDlg />
    <Txt name="timer" right={24} top={74}>
      <TimerComp />
    </Txt>
    <Scroll name="list" left={24} right={38} top={104} bottom={24} gap={7}>
      <List />
      <Row width={698} gap={8} padding={[0, 14]}>
        <RewardRow />
        <Txt name="txtDay" width={90} />
        {times(4, (i) => (
          <Cell name={`cell${i}`} quality={3} count="" />
        ))}
        <MainButton name="btnGet" text="领取" click={on(RewardRow, 'onGet')} />
        <Txt name="txtGot" text="已领取" />
      </Row>
    </Scroll>
  </Window>
);

class GuildCreateDlg extends BaseDialog {
  readonly #ui = this.refs({ name: EditBox, NumberStepper, check: Toggle, txtCost: Label });

  override onLoad() {
    super.onLoad();
    // Registered once on loading, while refresh sets the stepper's values at each opening.
    this.#ui.NumberStepper.resgiterCallBack(this.#showCost, this);
  }
  override refresh() {
    this.#ui.NumberStepper.init(5);
    // Writes the cost for the first level, 100万, without relying on the stepper to report its
    // starting value.
    this.#showCost(1);
  }
  #showCost(level: number) {
    this.#ui.txtCost.string = `${level * 100}万`;
  }
  /**
   * Reads the fields before the window closes.
   */
  onCreate() {
    const { name, NumberStepper: level, check } = this.#ui;
    sent.push({ name: name.string, level: level.value, open: check.isChecked });
    this.onClickCloseBtn();
  }
}

const Form = () => (
  <Window title="创建行会" width={500} height={360}>
    <GuildCreateDlg />
    <Input name="name" placeholder="行会名称" maxLength={7} top={90} width={240} />
    <Stepper name="NumberStepper" top={150}>
      <NumberStepper />
    </Stepper>
    <CheckBox name="check" text="自动同意申请" checked top={200} />
    <Txt name="txtCost" top={250} />
    <MainButton name="btnOk" text="创建" bottom={24} click={on(GuildCreateDlg, 'onCreate')} />
  </Window>
);

class CommonPop extends BaseDialog {
  readonly #ui = this.refs({ txtContent: Label });
  /**
   * Replaced at each opening, so an answer goes to whoever asked last.
   */
  #okFun: (() => void) | null = null;

  override refresh({ msg, okFun }: { msg: string; okFun: () => void }) {
    this.#ui.txtContent.string = msg;
    this.#okFun = okFun;
  }
  /**
   * Serves both buttons and tells them apart by the name of the node. Either one closes the
   * window, but only btnOk runs the callback, and does so first.
   */
  onButton({ target }: PointerInput) {
    if (target.name === 'btnOk') this.#okFun?.();
    this.onClickCloseBtn();
  }
}

const Question = () => (
  <Popup title="提示">
    <CommonPop level={DialogLayer.PopDlg} />
    <Txt name="txtContent" left={30} right={30} top={80} align="center" />
    <SecondButton name="btnCancel" text="取消" x={-80} bottom={24} click={on(CommonPop, 'onButton')} />
    <MainButton name="btnOk" text="确定" x={80} bottom={24} click={on(CommonPop, 'onButton')} />
  </Popup>
);

beforeEach(() => {
  // Empties the array in place, since the windows' handlers push into this same one.
  sent.length = 0;
  startWindows({ 'vip/VipDlg': Rewards, 'guild/GuildCreateDlgUI': Form, 'common/CommonPopUI': Question });
});
const part = (dialog: BaseDialog, path: string) => dialog.node.getChild(path)!;
/**
 * Days count from 1 and the first three can be taken: of 20 rewards, days 1 to 3 have status 1 and
 * days 4 to 20 have 0.
 */
const rewards = (count: number): Reward[] =>
  Array.from({ length: count }, (_, i) => ({ day: i + 1, items: [i, 5], status: i < 3 ? 1 : 0 }));

test('a reward is taken from its row, and only that row changes', async () => {
  const dialog = await open<VipDlg>('VipDlg', { rewards: rewards(20), left: 3_600_000 });
  const list = dialog.node.getChild('list', List)!;
  // Looked up by its place in the list each time, so the test does not hold on to a row's node.
  const button = (i: number) => list.getItemByListId(i)!.getChild('btnGet')!;
  click(button(1));
  // Day 4 has status 0 and its button cannot be pressed, so only day 2 is sent. Neither click
  // selects a row.
  click(button(3));
  expect([sent, list.selectedId]).toEqual([[2], -1]);
  // Plays the answer to the request; until then the button of day 2 is still there.
  EventCenter.instance.emit(EventType.VIP_GET_REWARD_SUC, 2);
  expect([button(1).active, button(0).active]).toEqual([false, true]);
  expect(dialog.node.getChild('timer', Label)!.string).toBe('剩余01:00:00');
});

test('a form hands over what was typed and chosen', async () => {
  const dialog = await open('GuildCreateDlg');
  // Eight characters for a field of at most seven: the last one is cut off.
  type(dialog.node.getChild('name', EditBox)!, '九州之巅九州之巅');
  click(part(dialog, 'NumberStepper/btnAdd'));
  // The box starts checked, so one click turns it off.
  click(part(dialog, 'check'));
  expect(dialog.node.getChild('txtCost', Label)!.string).toBe('200万');
  click(part(dialog, 'btnOk'));
  expect([sent, LayerManager.instance.isOpened('GuildCreateDlg')]).toEqual([
    [{ name: '九州之巅九州之', level: 2, open: false }],
    false,
  ]);
});

test('a question is answered, and nothing behind it hears the click', async () => {
  const behind = await open('VipDlg', { rewards: rewards(3), left: 1000 });
  const dialog = await open('CommonPop', { msg: '确定吗？', okFun: () => sent.push('ok') });
  // The question lies above this window, so its close button must not get the click and VipDlg has
  // to stay open.
  click(part(behind, 'btnClose'));
  click(part(dialog, 'btnOk'));
  expect([sent, [...LayerManager.instance.dlgList.keys()]]).toEqual([['ok'], ['VipDlg']]);
});

test('opening and closing windows two hundred times leaves nothing behind', async () => {
  // Time passes first so that what is still ending can finish. Listeners are then summed over the
  // global emitters and the nodes collected from the scene.
  const count = () => {
    step(0.2);
    const emitters = [EventCenter.instance, input, sceneRoot, ...sceneRoot._collect([])];
    return {
      ...engine.count(),
      listeners: emitters.reduce((sum, emitter) => sum + emitter.listenerCount, 0),
    };
  };
  const windows = LayerManager.instance;
  const round = async () => {
    // All three are asked for before any has loaded, so their loading overlaps.
    windows.showDlg<string>('VipDlg', { rewards: rewards(12), left: 60_000 });
    windows.showDlg('GuildCreateDlg');
    windows.showDlg('CommonPop', { msg: '?', okFun: () => {} });
    await settle();
    expect(windows.dlgList.size).toBe(3);
    // Goes through a copy of the names, because closing takes windows out of the map.
    for (const name of [...windows.dlgList.keys()]) windows.closeDlg(name);
    step();
  };
  // What is made only once, at the first use, is there before the first count and does not look
  // like a leak.
  await round();
  const before = count();
  for (let i = 0; i < 200; i++) await round();
  // One listener left behind per round would show here as 200 too many.
  expect(count()).toEqual(before);
});
