import type { Browser, BrowserContextOptions, Page } from 'playwright-core';

declare global {
  interface Window {
    /** What the game offers to scripts when its address has `tools=1`. */
    game: {
      ready: Promise<void>;
      names(): string[];
      /** Resolves when the picture stands still. */
      show(name: string): Promise<void>;
    };
    /** What `tests/page/bench.html` measures. */
    benches: Record<string, () => Promise<{ value: number; unit: string; limit: number }>>;
  }
}

export interface Opened {
  page: Page;
  /** Whatever went wrong on the page: exceptions, errors in the console, missing files. */
  errors: string[];
}

/** Opens an address in a window of its own, with a storage of its own. */
export async function openPage(
  browser: Browser,
  url: string,
  options?: BrowserContextOptions,
): Promise<Opened> {
  const page = await browser.newPage(options);
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(error.stack ?? error.message));
  page.on('console', (message) => {
    if (message.type() === 'error') errors.push(`${message.text()} (${message.location().url})`);
  });
  page.on('crash', () => errors.push('the page crashed'));
  await page.goto(url);
  return { page, errors };
}

/** For what may never come: a page that hangs gives no answer at all. */
export function within<T>(promise: Promise<T>, seconds: number): Promise<T> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error(`no answer within ${seconds} s`)), seconds * 1000);
    promise.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}
