/** What the buttons of an NPC do, by the first entry of their columns in the table; the second is the parameter. */

import { greenIf } from '../data/const/colours';
import { VOCATION_STR } from '../data/const/jobs';
import { GlobalData } from '../data/player/GlobalData';
import { Button, Label } from '../engine';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { format } from '../kit/format';
import { TimeDisplay } from '../kit/TimeDisplay';
import { CloseReason, NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { PlatformManager } from '../platform/PlatformManager';
import { MapManager } from '../play/MapManager';
import { SetManager } from '../settings/SetManager';
import { MyComponent } from '../ui/MyComponent';
import { paint } from '../ui/markup/HtmlUtils';
import { MsgManager } from '../ui/messages/MsgManager';
import { PopManager } from '../ui/pop/PopManager';
import { TimerComp } from '../ui/TimerComp';
import { showAtNpc } from './visit';

interface NpcFunction {
  readonly caption: string;
  readonly kind: string;
  readonly par: string;
  readonly npcId: string;
  /** Closes the window in which it stands. */
  readonly close: () => void;
}

interface Kind {
  /** When the button appears. */
  readonly show?: (button: NpcButton, par: string) => void;
  readonly click?: (button: NpcButton, par: string) => void;
}

/** What it costs to wait no longer, in diamonds. */
const PARDON = 100;
const PARDONED = '<color=#00ff00>冷却时间：0秒</color>';
const COOLING = '<color=#00ff00>冷却时间：{0}</color>';
const me = () => GlobalData.playerData;
const otherJob = () => (me().job === 0 ? 1 : 0);

export const kinds: Readonly<Record<string, Kind>> = {
  close: { click: (button) => button.close() },
  open: {
    click: (button, par) => {
      button.close();
      const [name, param] = par.split(',');
      showAtNpc(button.dataSource!.npcId, name!, param);
    },
  },
  enterMap: { click: (_, mapId) => MapManager.getInstance().flyByMapId(mapId) },
  map: { click: (_, mapId) => MapManager.getInstance().flyByMapId(mapId) },
  enterTransfer: { click: (_, transferId) => MapManager.getInstance().flyByTransfer2(transferId) },
  entercopymap: { click: (_, mapId) => MapManager.getInstance().enterMap(mapId) },

  /** Pardons who has killed players: once in a while for nothing. */
  hongming: {
    show(button) {
      button.node.active = !PlatformManager.platformReview;
      if (button.node.active)
        button.learn(MsgId.C2S_1843, null, ({ strValue }) => awaitPardon(button, Number(strValue)));
    },
    click(button) {
      if (button.cooldown > 0) button.request(MsgId.C2S_1842, { intValue: 1 }, () => awaitPardon(button, 0));
      else
        button.request(MsgId.C2S_1842, { intValue: 0 }, () => {
          button.close();
          MsgManager.showSuccess('罪恶值已洗清');
        });
    },
  },
  everyreward: { click: (button) => button.request(MsgId.C2S_1841, null, () => button.close()) },

  changejob: {
    show(button) {
      button.caption = `转职为${VOCATION_STR[otherJob()]}`;
      button.learn(MsgId.C2S_1541, null, ({ intValue: currency, intValue2: price }) => {
        const [name, owned] = currency === 0 ? ['元宝', me().allMoney] : ['钻石', me().allGold];
        button.note = paint(greenIf(owned >= price), `需${price}${name}`);
      });
    },
    click(button) {
      const [now, next] = [VOCATION_STR[me().job], VOCATION_STR[otherJob()]];
      const question = format('是否将职业【%s】变更为【%s】,转职后将自动重新登录', now, next);
      // Also when the window has been closed meanwhile.
      const change = () =>
        NetClient.ask(MsgId.C2S_1542, { intValue: otherJob() }, startAnew, button.getComponent(Button));
      PopManager.showPop(question, change);
    },
  },

  zhiliao: {
    show(button) {
      button.learn(MsgId.C2S_31, null, ({ strValue }) => {
        if (Number(strValue) > 0) button.countDown(Number(strValue), COOLING, '');
      });
    },
    click(button) {
      button.request(MsgId.C2S_30, null, () => {
        button.close();
        MsgManager.showError('e_so_zhiliao1');
      });
    },
  },
};

function awaitPardon(button: NpcButton, milliseconds: number): void {
  button.cooldown = milliseconds;
  if (milliseconds > 0) {
    button.caption = format('消耗%d钻石清除CD', PARDON);
    button.countDown(milliseconds, COOLING, PARDONED, () => awaitPardon(button, 0));
  } else {
    button.caption = '免费洗红名';
    button.note = PARDONED;
  }
}

/** The quick bar gets the skills of the new job at the next login. */
function startAnew(): void {
  SetManager.setConfig(`${me().id}isZhuanzhi`, 1);
  SetManager.save();
  NetClient.getInstance().disconnect();
  EventCenter.instance.emit(EventType.SOCKET_CONNECT_ERROR, CloseReason.jobChanged);
}

/** One of them, with a line below for what it costs or how long it rests. */
export class NpcButton extends MyComponent<NpcFunction> {
  /** Milliseconds, as the server told them; 0 when it is ready. */
  cooldown = 0;
  readonly #ui = this.refs({ Label, txt: TimerComp });

  override updateByDataSource(): void {
    const { caption, kind, par } = this.dataSource!;
    this.node.active = true;
    this.cooldown = 0;
    this.caption = caption;
    this.note = '';
    kindOf(kind)?.show?.(this, par);
  }

  onClick(): void {
    const { kind, par } = this.dataSource!;
    kindOf(kind)?.click?.(this, par);
  }

  close(): void {
    this.dataSource?.close();
  }
  set caption(text: string) {
    this.#ui.Label.string = text;
  }
  set note(markup: string) {
    this.#ui.txt.stop();
    this.#ui.txt.lbTime!.string = markup;
  }
  countDown(milliseconds: number, text: string, endText: string, end: (() => void) | null = null): void {
    this.#ui.txt.init(text, endText, TimeDisplay.Display_10, null, end);
    this.#ui.txt.startTimer(milliseconds);
  }

  /** What it costs, or how long it rests: whoever knows already need not wait for it. */
  readonly learn: MyComponent['ask'] = (id, values, then) => this.ask(id, values, then);
  /** Takes no other click before the answer. */
  readonly request: MyComponent['ask'] = (id, values, then) =>
    this.ask(id, values, then, this.getComponent(Button)!);
}

const kindOf = (kind: string): Kind | null => (Object.hasOwn(kinds, kind) ? kinds[kind]! : null);
