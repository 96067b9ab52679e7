/*
 * Asks before the game is left, over a picture with a line about the boss. Both answers go to
 * `QuitGameDlg` on the window's root: one button calls `onQuit`, the other `onFight`.
 */
import { on } from '#engine';
import { QuitGameDlg } from '#src/hud/QuitGameDlg';
import { HBox, MainButton, Pic, SecondButton, Txt, Window } from '#theme';

export default () => (
  <Window title="离开游戏" width={620} height={470}>
    <QuitGameDlg />
    <Pic name="bg" left={20} right={20} top={66} height={310} />
    <Txt as="headline" outline text="首领刚刚苏醒，宝藏还没有主人" bottom={112} />
    <HBox bottom={24} gap={40}>
      <SecondButton name="btnQuit" text="退出游戏" width={160} click={on(QuitGameDlg, 'onQuit')} />
      <MainButton name="btnJizhan" text="激战首领" width={160} click={on(QuitGameDlg, 'onFight')} />
    </HBox>
  </Window>
);
