/** Plays what may surround the game: an installed app, a mini game's host, portals. It shows all that they are told. */
import type { AppHost, UpdateOrder } from '../src/platform/appHost';
import type { GameRecorder, MiniGameHost, PageGlobals } from '../src/platform/page';
import type { Tools } from '../src/tools/page';

/**
 * open() appends the keys to the address of the frame, lays what globals() returns over
 * playedSettings, and turns each event into a button labelled with its key.
 */
interface Played {
  /** Keys of the launch address. */
  readonly keys: string;
  /** What it puts into the game's page. */
  globals(game: Window): object;
  /** What it does by itself. */
  readonly events: Readonly<Record<string, () => void>>;
}

/**
 * The exclamation mark only quiets the compiler: a selector that matches nothing gives null and
 * fails at its first use.
 */
const find = <T extends Element>(selector: string) => document.querySelector<T>(selector)!;
const manner = find<HTMLSelectElement>('#manner');
const update = find<HTMLSelectElement>('#update');
/**
 * The slash at the end matters: addresses such as portal/paid are resolved beneath this folder,
 * not beside it.
 */
const sandbox = new URL('../sandbox/', location.href);
const account = new URLSearchParams(location.search).get('as') ?? 'sample';
/**
 * Set anew by each open(). Handlers read it when they run, so they act on the game that is shown
 * now, not on the one that was there when they were made.
 */
let frame: HTMLIFrameElement;

/**
 * Newest entry first. Strings are shown as they are, all else as JSON, and both go in as text, so
 * markup in a message is not interpreted.
 */
function tell(who: string, what: unknown = ''): void {
  const line = document.createElement('li');
  const name = document.createElement('b');
  name.textContent = who;
  line.append(name, ` ${typeof what === 'string' ? what : JSON.stringify(what)}`);
  find('ol').prepend(line);
}

/** The player has paid: the operator hears of it. Without an order it is the last one. */
async function paid(order?: string): Promise<void> {
  const reply = await fetch(new URL(`portal/paid${order ? `?order=${order}` : ''}`, sandbox));
  tell('operator', await reply.text());
}

/** Calls only where the host answers or refuses; a silent one never does. */
function answer(call: (agrees: boolean) => void): void {
  // Silence is decided at the call, but consent is read when the 300 ms are over, so a choice
  // changed in between still counts. Each value other than "answers" and "is silent" ends in
  // call(false).
  if (manner.value !== 'is silent') setTimeout(() => call(manner.value === 'answers'), 300);
}

/**
 * The game's own requestAnimationFrame, kept by playedHost() before hide() puts its replacement in
 * the game's window.
 */
let draw: Window['requestAnimationFrame'];
const undrawn: FrameRequestCallback[] = [];

/** As browsers do it: the frames of a hidden page stand still. */
function hide(hidden: boolean): void {
  const page = frame.contentDocument!;
  // While hidden, callbacks are only collected. push() returns the new length, so the game still
  // gets a number back, as it does from the real function.
  frame.contentWindow!.requestAnimationFrame = hidden ? (call) => undrawn.push(call) : draw;
  // splice(0) empties the list as it hands the callbacks over, so none is drawn twice.
  for (const call of undrawn.splice(0)) draw(call);
  // The document's own property is read-only, so one of the same name is laid over it. It must be
  // configurable, or the next call could not change it. The event comes afterwards because its
  // listeners read the new value.
  Object.defineProperty(page, 'hidden', { value: hidden, configurable: true });
  page.dispatchEvent(new Event('visibilitychange'));
}

function leave(): void {
  frame.remove();
  tell('The player has left the game.');
}

/**
 * Other hosts spread this first and add their own events after it. An equal key replaces the one
 * from here, as the mini game does with both ways to the background and back.
 */
const common = {
  'To the background': () => hide(true),
  'Back in the game': () => hide(false),
  'Buy a gift': () => void (frame.contentWindow as Window & { game: Tools }).game.buy('2214'),
};

// ---- an installed app ----

let hear: Parameters<AppHost['listen']>[0] = () => {};
/** It keeps what it has fetched until it is put back to what it was installed with. */
const installed = { version: '1.0.0' };

/**
 * Sent both as the reply to the game's login request and by the "Log in" button, so the two look
 * the same to the game.
 */
const login = { account, token: 'a-token', channel: '1', isRealName: '1' };
/**
 * Keyed by the event that the game sends. An event without an entry is shown in the list and gets
 * no reply.
 */
const answers: Readonly<Record<string, (text: string) => void>> = {
  // Does not pass through answer(): the game is initialised at once, even where the host refuses
  // or is silent.
  init: () => hear('onInit', JSON.stringify({ group: 'sandbox', pid: 'rjquick', isDebug: '0', tenvar: '0' })),
  login: () => answer((agrees) => agrees && hear('onLogin', JSON.stringify(login))),
  // The reply is wanted only with isCB 1. Consent is ignored here, so a refusing host reports the
  // logout too and just a silent one withholds it.
  logout: (text) => JSON.parse(text).isCB === 1 && answer(() => hear('onLogout', '')),
  showExit: () => answer((agrees) => agrees && leave()),
  doExit: leave,
  // The payment goes to the operator; this entry sends nothing back to the game itself.
  pay: (text) => answer((agrees) => agrees && void paid(JSON.parse(text).orderId)),
};

/**
 * Gives the list of files whenever the manifest could be read, also when nothing is new, and null
 * only when it could not.
 */
async function look({ manifest, tell: news }: UpdateOrder): Promise<Record<string, { md5: string }> | null> {
  // A chosen or a real network failure both end as null, and the next line treats an error status
  // in the same way.
  const reply = update.value === 'no network' ? null : await fetch(manifest).catch(() => null);
  if (!reply?.ok) news({ kind: 'manifest-failed' });
  else {
    const { version, assets } = await reply.json();
    // Versions are compared for being different, not for being later: with 1.0.0 installed, 0.9.0
    // counts as new as well.
    const isNew = update.value !== 'nothing new' && version !== installed.version;
    news({ kind: isNew ? 'new-version' : 'up-to-date' });
    return assets;
  }
  return null;
}

/**
 * Fetches one file after the other and stops at the first that fails its check. The installed
 * version is untouched until all have passed, so a failed update is found again at the next check.
 */
async function fetchAll(
  { manifest, version, verify, tell: news }: UpdateOrder,
  files: Record<string, { md5: string }>,
): Promise<void> {
  const names = Object.keys(files);
  for (const [i, file] of names.entries()) {
    // File names are relative to the folder of the manifest: res/a.png beside /x/list.json becomes
    // /x/res/a.png.
    const reply = await fetch(new URL(file, manifest));
    const content = new Uint8Array(await reply.arrayBuffer());
    // One changed byte is enough to spoil the checksum. A byte of 255 wraps to 0 and so differs
    // too; an empty file stays empty.
    if (update.value === 'a broken file') content[0]!++;
    if (!verify(content, files[file]!.md5)) {
      news({ kind: 'file-failed', message: file });
      return;
    }
    news({ kind: 'progress', loaded: i + 1, total: names.length, file });
  }
  // Set before the news goes out, so that a game that looks at the installed version on "finished"
  // already finds the new one. It is the version named in the order, not one read from the
  // manifest.
  installed.version = version;
  news({ kind: 'finished' });
}

const app: AppHost = {
  send(event, text) {
    tell(event, text);
    answers[event]?.(text);
  },
  // There is one hearer, and a later one replaces it. Until the first comes, events go to an empty
  // function and are lost.
  listen(hearer) {
    hear = hearer;
  },
  updates: {
    installed,
    searchPaths: ['update_res', 'assets'],
    // The check starts at once and its result is kept as a promise, so download() may be called
    // early and simply waits. After release() the news of the check is dropped; a download reports
    // through the order's own tell.
    check(order) {
      let isOpen = true;
      const files = look({ ...order, tell: (news) => isOpen && order.tell(news) });
      return {
        // After a failed manifest the result is null and nothing is fetched.
        download: () => void files.then((found) => found && fetchAll(order, found)),
        release: () => (isOpen = false),
      };
    },
    clear: () => (installed.version = '1.0.0'),
  },
};

function press(code: string): void {
  for (const kind of ['keydown', 'keyup']) {
    frame.contentWindow!.dispatchEvent(new KeyboardEvent(kind, { code, bubbles: true }));
  }
}

// ---- a mini game's host ----

let restart = () => {};
/**
 * Does nothing until the game calls watchUpdates(). From then on it offers the game a function
 * that reloads its page.
 */
let newer = () => {};
let told: Parameters<NonNullable<MiniGameHost['listen']>>[0] = () => {};
/**
 * Null until the game's recorder has hearers, hence the optional calls wherever it is used.
 */
let recording: Parameters<GameRecorder['listen']>[0] | null = null;
/**
 * Lasts as long as this page, so the shortcut is still there after a change of host.
 */
let hasShortcut = false;
let clip: ReturnType<typeof setTimeout> | undefined;

const recorder: GameRecorder = {
  watermark: () => ({ width: 100, height: 40 }),
  start(order) {
    tell('record', order);
    recording?.started();
    // The order counts in seconds: 15 becomes 15000 ms. The recording ends by itself then unless
    // the game stops it earlier.
    clip = setTimeout(recorder.stop, order.duration * 1000);
  },
  stop() {
    // The game and the timer both end up here. Clearing the timer keeps an early stop from being
    // followed by a second one.
    clearTimeout(clip);
    recording?.stopped('clip.mp4');
  },
  listen: (hearers) => (recording = hearers),
};

const miniGame: MiniGameHost = {
  app: 'bytedance',
  launchOptions: () => ({}),
  systemInfo: () => ({ appName: 'douyin', screenWidth: innerWidth, screenHeight: innerHeight }),
  keepScreenOn: (done) => done(true),
  login: (done) => answer((agrees) => done(agrees ? { code: account, anonymousCode: '' } : null)),
  watchUpdates(ready) {
    // restart is looked up when the game agrees, not now, so it reloads the page that globals()
    // was last called for.
    newer = () => ready(() => restart());
  },
  showModal(title, text, confirmed) {
    tell(title, text);
    answer((agrees) => agrees && confirmed());
  },
  showToast: (text) => tell('toast', text),
  requestGamePayment(order, answered) {
    tell('pay', order);
    // The operator is told without waiting for his reply, so the game may hear of the payment
    // before he does.
    answer((agrees) => {
      if (agrees) void paid((order as { customId: string }).customId);
      answered({ paid: agrees });
    });
  },
  checkShortcut: (answered) =>
    answer((agrees) =>
      answered(agrees ? null : 'refused', agrees ? { exist: hasShortcut, needUpdate: false } : null),
    ),
  // Succeeds at once whatever manner is chosen; a later checkShortcut() then reports it as
  // existing.
  addShortcut(answered) {
    tell('The game is on the home screen.');
    hasShortcut = true;
    answered(null);
  },
  recorder: () => recorder,
  share(order, done) {
    tell('share', order);
    answer(done);
  },
  listen: (hearer) => (told = hearer),
};

// ---- portals ----

const portalKeys = `accid=${account}&token=a-token&serid=1&sid=1&ip=${sandbox.host}${sandbox.pathname.slice(0, -1)}`;

/** The page around the game opens its own pay window when the game asks for it. */
addEventListener('message', ({ data, origin, source }) => {
  // Messages of other windows are ignored, among them a late one from a frame that has been
  // replaced.
  if (origin !== location.origin || source !== frame.contentWindow) return;
  tell('message', data);
  // Each portal has its own place for it.
  const [order] = /[0-9a-f-]{36}/.exec(JSON.stringify(data)) ?? [];
  // The order is the first run of 36 hexadecimal digits and hyphens anywhere in the message.
  // Without one nothing is paid.
  if (order) answer((agrees) => agrees && void paid(order));
});

/** The game hall closes the game when it is told to, and pays by itself. */
function sendCData(command: string, what: number | string): void {
  tell(command, what);
  // The number 2 must come as a number; the text "2" leaves the game open.
  if (command === 'close' && what === 2) leave();
  if (command !== 'send') return;
  // Two layers of JSON, the inner one URI-encoded. The order is what stands before the first comma
  // of goodstokenurl: "a1,5,x" gives "a1".
  const { param } = JSON.parse(String(what));
  const [order] = JSON.parse(decodeURIComponent(param)).goodstokenurl.split(',');
  answer((agrees) => agrees && void paid(order));
}

/** A publisher's shop takes the order as a whole. */
const shop = {
  push_role_create: () => {},
  push_role_login: () => {},
  push_role_level: () => {},
  pay(order: object, answered: (reply: unknown) => void) {
    tell('pay', order);
    answer((agrees) => {
      if (agrees) void paid((order as { game_pay_sn: string }).game_pay_sn);
      answered({ paid: agrees });
    });
  },
};

/** What some portals want back with each order. */
const credit = `extra=${encodeURIComponent('{"credit":"a-credit"}')}`;
/** Portals with gifts of their own, and what they say at the start: their players come through their program. */
const givers: Readonly<Record<string, string>> = {
  yy: 'loaditems=dttq,ygwx',
  huya: `loaditems=dttq&${credit}`,
  liebao: `loaditems=dttq&${credit}`,
  driving: `loaditems=dttq&${credit}`,
  ku25: '',
  eyss: '',
  qidian: '',
  xunwan: '',
  game45: '',
};
const payUrl = new URL('pay.html', location.href).href;

/** Each portal has all pages that one can have. */
function settingsOf(pid: string) {
  // Every kind gets an absolute address: for yy the program is at portal/yy/program in the
  // sandbox. Hosts without a pid get their pages under an empty key.
  const kinds = ['program', 'rights', 'membership', 'phone', 'realName', 'group', 'thanks'];
  const pages = kinds.map((kind) => [kind, new URL(`portal/${pid}/${kind}`, sandbox).href]);
  return {
    portalPages: { [pid]: Object.fromEntries(pages) },
    phoneCard: { gameId: '1', cardGameId: '2', signKey: '0000' },
    officialAccount: 'jiuzhou-game',
  };
}

/**
 * The keys are the labels of the tabs and the values that "host" takes in this page's address. The
 * portals with gifts join at the end under their pid.
 */
const hosts: Readonly<Record<string, Played>> = {
  app: {
    keys: '',
    globals: () => ({ appHost: app }),
    events: {
      ...common,
      'Back key': () => press('BrowserBack'),
      'Turn the device': () => hear('onStatusBarOrientation', '90'),
      'Log in': () => hear('onLogin', JSON.stringify(login)),
      'Log out': () => hear('onLogout', ''),
    },
  },
  'mini game': {
    keys: '',
    globals(game) {
      // Bound to the window of this game, so that a reload renews the game and not the page around
      // it.
      restart = () => game.location.reload();
      return { miniGameHost: miniGame };
    },
    events: {
      ...common,
      'To the background': () => told('hidden'),
      'Back in the game': () => told('shown', { query: {} }),
      'Keyboard closes': () => told('keyboard-complete', { value: '云中客' }),
      'A newer version': () => newer(),
      'Interrupt the recording': () => recording?.interrupted(),
      'Go on with it': () => recording?.resumed(),
    },
  },
  portal: { keys: `pid=iqiyi&${portalKeys}`, globals: () => ({}), events: common },
  'portal with a pay page': {
    keys: `pid=wan360&${portalKeys}`,
    globals: () => ({
      pf: {
        payUrl,
        boxdownload: new URL('portal/wan360/program', sandbox).href,
      },
    }),
    events: common,
  },
  'portal with a code': {
    keys: `pid=swjoy&${portalKeys}`,
    globals: () => ({}),
    events: { ...common, 'Scan the code': () => answer((agrees) => agrees && void paid()) },
  },
  publisher: { keys: `pid=xmh5&${portalKeys}`, globals: () => ({ XueMaoGameSdk: shop }), events: common },
  'small program': {
    keys: `ip=${sandbox.host}${sandbox.pathname.slice(0, -1)}`,
    globals: () => ({
      miniGameHost: { ...miniGame, app: 'wechat' },
      Jhweapp: {
        ...shop,
        init: () => {},
        // A refusal is told by code 0; token and account are filled in all the same.
        login: (answered: (reply: object) => void) =>
          answer((agrees) =>
            answered({
              code: agrees ? 1 : 0,
              juhe_token: 'a-token',
              juhe_user_id: account,
              channel_uid: account,
            }),
          ),
      },
    }),
    events: common,
  },
  Qzone: {
    keys: `pid=vkzn&openid=${account}&openkey=a-token`,
    globals: () => ({
      buyInQzone(text: string, bought: () => void) {
        const [order] = text.split(',');
        // The game is told only after the operator has replied. If the player refuses, it hears
        // nothing.
        answer((agrees) => agrees && void paid(order).then(bought));
      },
    }),
    events: common,
  },
  'game hall': {
    keys: `pid=vkr&openid=${account}&openkey=a-token&review=1`,
    globals: () => ({ sendCData }),
    events: {
      ...common,
      'Close the game': () => (frame.contentWindow as Window & PageGlobals).try2Close?.(),
    },
  },
  ...Object.fromEntries(
    Object.entries(givers).map(([pid, keys]) => [
      pid,
      {
        keys: `pid=${pid}&client=2&fcm=1&${keys}&${portalKeys}`,
        globals: () => ({ pf: { payUrl } }),
        events: common,
      },
    ]),
  ),
};

function button(text: string, click: () => void): HTMLButtonElement {
  const made = document.createElement('button');
  made.textContent = text;
  made.onclick = click;
  // What the host does takes nobody out of the field in which he types.
  made.onmousedown = (event) => event.preventDefault();
  return made;
}

function open(name: string): void {
  const { keys, globals, events } = hosts[name]!;
  find('ol').replaceChildren();
  find('#events').replaceChildren(...Object.entries(events).map((event) => button(...event)));
  for (const tab of find('nav').children) tab.toggleAttribute('aria-current', tab.textContent === name);
  const pid = new URLSearchParams(keys).get('pid') ?? '';
  // Called with the game's window. The function is bound to it because hide() later calls it bare,
  // and callbacks still waiting from an earlier game are dropped.
  const playedHost = (game: Window) => {
    draw = game.requestAnimationFrame.bind(game);
    undrawn.length = 0;
    return { playedSettings: settingsOf(pid), ...globals(game) };
  };
  // Must be in place before the frame is made, so that the page loading in it finds the right
  // host.
  Object.assign(window, { playedHost });
  frame = document.createElement('iframe');
  frame.src = `frame.html?tools=1&${keys}`;
  find('main').replaceChildren(frame);
}

find('nav').append(...Object.keys(hosts).map((name) => button(name, () => open(name))));
// The name must be a key of hosts; open() cannot go on with any other.
open(new URLSearchParams(location.search).get('host') ?? 'app');
