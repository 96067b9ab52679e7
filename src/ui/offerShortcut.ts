import { host } from '../engine';
import { MyLog } from '../kit/MyLog';
import { rooms } from '../kit/rooms';

/** What the mini game's host tells of the game's picture on the home screen. */
interface ShortcutStatus {
  readonly exist: boolean;
  readonly needUpdate: boolean;
}

/** Offers to put the game on the home screen, unless it is there already. */
export function offerShortcut(): void {
  host.call('checkShortcut', (error: string | null, status: ShortcutStatus | null) => {
    if (error) {
      MyLog.log('检查快捷方式失败', error);
      return;
    }
    MyLog.log('检查快捷方式', status);
    if (!status || (status.exist && !status.needUpdate)) return;
    const add = () =>
      host.call('addShortcut', (problem: string | null) =>
        problem ? MyLog.log('添加桌面失败', problem) : MyLog.log('添加桌面成功'),
      );
    const options = { okStr: '确定', btnNum: 2 };
    rooms.messages.showPop('添加桌面快捷方式，以方便下次快速启动', add, null, options);
  });
}
