/*
 * Shows the fights, helps and bosses on a floor of the trigrams and offers to buy fights or call
 * for help. refresh only sends a request; the figures are written by the handler set up in onLoad,
 * which also takes those that come later. Buying may ask the player first, and a call for help
 * starts a pause on its button. A new day refreshes the panel.
 */
import { NET_ATT } from '../../data/attr/NetAtt';
import { ConfigManager } from '../../data/config/ConfigManager';
import { DialogName } from '../../data/DialogName';
import { GlobalData } from '../../data/player/GlobalData';
import { LanguageConst } from '../../data/text/LanguageConst';
import { Button, Label } from '../../engine';
import { EventType } from '../../kit/EventType';
import { format } from '../../kit/format';
import { TimeDisplay } from '../../kit/TimeDisplay';
import { NetClient } from '../../net/NetClient';
import { MsgId } from '../../net/proto/MsgId';
import { LayerManager } from '../../ui/LayerManager';
import { MsgManager } from '../../ui/messages/MsgManager';
import { TimerComp } from '../../ui/TimerComp';
import { Tracker } from './Tracker';

/** Milliseconds from one call for help to the next. */
const PAUSE = 10_000;
const CALL = '请求协助';
/**
 * A missing setting becomes empty text, so the sentences can still be put together.
 */
const setting = (key: string) => ConfigManager.getGlobalPars(key) ?? '';

/** A floor of the eight trigrams: how often the player may still fight and help there. */
export class BaguaTrack extends Tracker {
  readonly #ui = this.refs({
    txtFloor: Label,
    txtReward: Label,
    txtFights: Label,
    txtHelps: Label,
    txtBosses: Label,
    btnBuy: Button,
    btnHelp: Button,
  });

  /**
   * The timer sits on the help button itself, and that component must be present, as its absence
   * is not handled.
   */
  get #pause(): TimerComp {
    return this.#ui.btnHelp.getComponent(TimerComp)!;
  }

  override onLoad(): void {
    super.onLoad();
    const { txtReward, btnHelp } = this.#ui;
    txtReward.string = format(LanguageConst.kuafu_reward_bagua1, setting('kuafubossCanReward'));
    // Set up once here and started by onHelp. The first text carries the running time in {0}, the
    // second is the plain label, and the callback at the end gives the button back.
    this.#pause.init(`${CALL}{0}`, CALL, TimeDisplay.Display_9, null, () => {
      btnHelp.interactable = true;
    });
    this.hear(EventType.DAY_UPDATE, this.refresh);
    this.hearReply(MsgId.S2C_2078, ({ intValue, intValue2, intValue3 }) => {
      const { txtFights, txtHelps, txtBosses } = this.#ui;
      txtFights.string = intValue;
      txtHelps.string = intValue2;
      txtBosses.string = intValue3;
    });
  }

  /** The figures come by themselves afterwards. */
  override refresh(): void {
    const { curMapId } = GlobalData.playerData;
    // The last digit of the map id is the floor: 6231 is read as floor 1. This holds for single
    // digits only.
    this.#ui.txtFloor.string = `八卦阵${curMapId.slice(-1)}层`;
    NetClient.sendMsg(MsgId.C2S_2077);
  }

  onBosses(): void {
    LayerManager.instance.showDlg(DialogName.BaguaBossInfoDlg);
  }

  /** Only a server that has said so sells nothing more, and then it says why. */
  onBuy(): void {
    // Shared by both ways below; the success message waits for the reply.
    const buy = () =>
      this.ask(MsgId.C2S_2079, null, () => MsgManager.showSuccess('购买成功'), this.#ui.btnBuy);
    const left = GlobalData.playerData.netData.getValue(NET_ATT.baguaboss_canbuycount);
    // An unknown count must be told apart from 0, since Number(null) is 0 too and would skip the
    // question. Unknown therefore leads to the question, and a known 0 goes straight to the
    // server.
    if (left !== undefined && left !== null && Number(left) <= 0) {
      buy();
      return;
    }
    const [price, count] = [setting('kuafubossCanBuyGold'), setting('kuafubossCanBuy')];
    this.question(format(LanguageConst.kuafu_buy_bosscount, price, count), buy);
  }

  onHelp(): void {
    const { btnHelp } = this.#ui;
    // Runs only after the server has accepted the call. The button is then off for 10 seconds,
    // until the callback given to the timer in onLoad enables it.
    const called = () => {
      MsgManager.showSuccess('已向帮会成员发起协助');
      btnHelp.interactable = false;
      this.#pause.startTimer(PAUSE);
    };
    this.ask(MsgId.C2S_2080, null, called, btnHelp);
  }
}
