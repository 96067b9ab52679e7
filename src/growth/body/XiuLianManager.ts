import { NET_ATT } from '../../data/attr/NetAtt';
import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import type { RowOf } from '../../data/config/rows';
import { GlobalData } from '../../data/player/GlobalData';
import type { Button } from '../../engine';
import { NetClient } from '../../net/NetClient';
import { MsgId } from '../../net/proto/MsgId';
import { wait } from '../../net/rest';
import { SetManager } from '../../settings/SetManager';
import type { Gives } from '../../ui/AttributeStep';
import { SysOpenManager } from '../../ui/opening/SysOpenManager';
import { canPay } from '../costs';

type Level = RowOf<'XiulianData'> | null;

/** The setting with which spirit is gathered at once. */
export const AUTOMATIC = 'autoxiulian';

/** The step that was asked for last, until its answer and the new level have come. */
let asked: { readonly level: number; isDone: boolean } | null = null;

/** Cultivation: spirit fills five orbs one after the other, then a breakthrough opens the next stage. */
export const XiuLianManager = {
  get level(): number {
    return GlobalData.playerData.getNetNumber(NET_ATT.attr_xiulian_lv);
  },
  get spirit(): number {
    return GlobalData.playerData.getNetNumber(NET_ATT.attr_ling_count);
  },
  row: (level: number): Level => ConfigManager.getData(DataFileName.XiulianData, String(level)),
  gives: (row: Level): Gives => [row?.magicAttr, row?.magicAttrPars],

  /** The player himself has something to do. */
  canRise(): boolean {
    const { level, spirit, row } = XiuLianManager;
    const now = row(level);
    if (!now || !row(level + 1)) return false;
    if (now.needLq) return !isAutomatic() && spirit >= now.needLq;
    return canPay(now.needItem);
  },

  /**
   * Gathers, or breaks through when all orbs are full. It is one message for both: a second one, sent before the new level
   * is known, could pay for a breakthrough that nobody asked for.
   */
  rise(button: Button | null = null): void {
    const { level } = XiuLianManager;
    if (asked && !(asked.isDone && asked.level !== level)) return;
    const step = { level, isDone: false };
    asked = step;
    const forget = wait(() => {
      if (asked === step) asked = null;
    });
    const answered = () => {
      step.isDone = true;
      XiuLianManager.gatherByItself();
    };
    NetClient.ask(MsgId.C2S_2161, null, answered, forget, button);
  },

  /** As long as there is spirit enough; the player breaks through himself. */
  gatherByItself(): void {
    const { level, spirit, row } = XiuLianManager;
    const need = row(level)?.needLq;
    if (!need || spirit < need || !row(level + 1) || !isAutomatic()) return;
    if (SysOpenManager.instance.isOpenById('so_xiulian')) XiuLianManager.rise();
  },

  /** Why it may not go on by itself yet; empty when it may. */
  refusal(): string {
    const least = Number(ConfigManager.getGlobalPars('autoXiuLianLv'));
    const { level, row } = XiuLianManager;
    return level < least ? `等级达到${row(least)?.name ?? least}开启自动修炼` : '';
  },
};

const isAutomatic = () => SetManager.isOn(AUTOMATIC);
