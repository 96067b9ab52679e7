/** Loads the page anew, once it can be had: the browser's own error page would not come back. */
import { leavePage } from './download';
import { notifyWaiting } from './notice';

const PAUSE = 2000;
let leaving = false;

export async function comeBack(): Promise<void> {
  if (leaving) return;
  leaving = true;
  // Loads that hang would keep the page from being asked for: browsers have only so many lines to a server.
  leavePage();
  window.stop();
  notifyWaiting('正在重新连接，请稍候……');
  while (!(await pageAnswers())) {
    notifyWaiting('网络连接已断开，恢复后会自动重新载入');
    await new Promise((resolve) => setTimeout(resolve, PAUSE));
  }
  window.location.reload();
}

async function pageAnswers(): Promise<boolean> {
  try {
    const { status } = await fetch(window.location.href, {
      method: 'HEAD',
      cache: 'no-store',
      // Wherever it leads, it is an answer.
      redirect: 'manual',
      signal: AbortSignal.timeout(5000),
    });
    return status < 500;
  } catch {
    return false;
  }
}
