import type { Browser, BrowserContextOptions, Page, WebSocket } from 'playwright-core';
import type { Tools } from '#src/tools/page';

/** What a bench measures, and what it may be at most. */
export interface Figure {
  value: number;
  unit: string;
  limit: number;
}

declare global {
  interface Window {
    /** What the game offers to scripts when its address has `tools=1`. */
    game: Tools;
    /** What `tests/page/bench.html` measures. */
    benches: Record<string, () => Promise<Figure>>;
  }
}

export interface Opened {
  page: Page;
  /** Whatever went wrong on the page: exceptions, errors in the console, missing files. */
  errors: string[];
  /** The connections that it has made. */
  sockets: WebSocket[];
}

/** Opens an address in a window of its own, with a storage of its own. */
export async function openPage(
  browser: Browser,
  url: string,
  options?: BrowserContextOptions,
): Promise<Opened> {
  const page = await browser.newPage(options);
  page.setDefaultTimeout(180_000);
  const sockets: WebSocket[] = [];
  page.on('websocket', (socket) => sockets.push(socket));
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(error.stack ?? error.message));
  page.on('console', (message) => {
    if (message.type() !== 'error') return;
    const text = message.text();
    errors.push(text.startsWith('Failed to load') ? `${text} ${message.location().url}` : text);
  });
  page.on('crash', () => errors.push('the page crashed'));
  await page.goto(url);
  return { page, errors, sockets };
}

/** Opens the game at the developers' login and waits until its first scene stands; `query` may lead elsewhere, as that of a portal. */
export async function openGame(
  browser: Browser,
  url: string,
  query = '',
  options?: BrowserContextOptions,
): Promise<Opened> {
  const entrance = query.includes('pid=') ? '' : 'test=1&';
  const tools = query.includes('tools=') ? '' : '&tools=1';
  const game = await openPage(browser, `${url}?${entrance}${query}${tools}`, options);
  await ready(game);
  return game;
}

/** Waits for the first scene; also after a reload. */
export async function ready({ page, errors }: Opened): Promise<void> {
  try {
    await page.waitForFunction(() => window.game?.ready.then(() => true));
  } catch {
    throw new Error(`The first scene of the game does not open.\n${errors.join('\n')}`);
  }
}
