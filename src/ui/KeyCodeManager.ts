import { CellType } from '../data/const/quickBar';
import { isEquipment } from '../data/itemRows';
import { GlobalConfig } from '../data/player/GlobalConfig';
import { input, KeyCode } from '../engine';
import { MyLog } from '../kit/MyLog';
import { rooms } from '../kit/rooms';
import { Singleton } from '../kit/Singleton';
import { NativeManager } from '../platform/NativeManager';
import { keyActions } from './keyActions';
import { running } from './running';

/** The keyboard in the main scene: the quick bar first, then `keyActions`. `EventCenter` has raised `KEY_DOWN` before. */
export class KeyCodeManager extends Singleton {
  init(): void {
    input.on('keydown', this.#down, this);
    input.on('keyup', this.#up, this);
  }

  override destroy(): void {
    input.targetOff(this);
    GlobalConfig.isCtrlDown = false;
  }

  #down(code: number, repeat: boolean): void {
    if (repeat) return;
    MyLog.log('key down code:', code);
    if (isCtrl(code)) GlobalConfig.isCtrlDown = true;
    if (running.windows && !useQuickBar(code)) keyActions[code]?.();
  }

  /** Comes for every key that went down, also when the page loses the focus or the player begins to type. */
  #up(code: number): void {
    MyLog.log('key up code:', code);
    if (isCtrl(code)) GlobalConfig.isCtrlDown = false;
    if (code !== KeyCode.PhoneBack) return;
    MyLog.log('移动端返回键--- keyup');
    // As everywhere on a phone it leads out of the window first, unless nobody gets past it.
    if (input.isBarred || !running.windows?.closeDlgByESC()) NativeManager.showExit();
  }
}

const isCtrl = (code: number) => code === KeyCode.CtrlLeft || code === KeyCode.CtrlRight;

/** False for a key without a filled cell. */
function useQuickBar(code: number): boolean {
  const cell = rooms.control.getQuickBarDataByKeyCode(code);
  if (cell?.type === CellType.SKILL_CELL) {
    rooms.skills.manaulUseSkill(Number(cell.id));
    MyLog.log('使用技能', cell.id);
  } else if (cell && !isEquipment(cell.id)) {
    rooms.items.try2UseItemById(cell.id);
    MyLog.log('使用道具', cell.id);
  }
  return cell !== null;
}
