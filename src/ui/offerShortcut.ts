import { MyLog } from '../kit/MyLog';
import { rooms } from '../kit/rooms';
import { page } from '../platform/page';

/** Offers to put the game on the home screen, unless it is there already. */
export function offerShortcut(): void {
  const app = page.miniGameHost;
  app?.checkShortcut?.((error, status) => {
    if (error) {
      MyLog.log('检查快捷方式失败', error);
      return;
    }
    MyLog.log('检查快捷方式', status);
    if (!status || (status.exist && !status.needUpdate)) return;
    const add = () =>
      app.addShortcut?.((problem) =>
        problem ? MyLog.log('添加桌面失败', problem) : MyLog.log('添加桌面成功'),
      );
    const options = { okStr: '确定', btnNum: 2 };
    rooms.messages.showPop('添加桌面快捷方式，以方便下次快速启动', add, null, options);
  });
}
