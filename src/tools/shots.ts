/**
 * Opens any window by its name, for pictures and tests; the game itself loads nothing of this. What the window shows
 * then stands beside its class, in `BagDlg.shot.ts`:
 *
 *     export default { tab: 1 };                     // "BagDlg" opens with these parameters
 *     export const sold: Act = async (stage) => {    // "BagDlg.sold" does what it likes
 *       const dialog = await stage.open('BagDlg');
 *       …
 *     };
 *
 * `npm run shots -- BagDlg` takes both, in the game that runs. Tests open them on a quiet desk, with the sample
 * world's tables.
 */

import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DownLoadManager } from '../data/files/DownLoadManager';
import { currentMapRow } from '../data/mapRow';
import { GlobalData } from '../data/player/GlobalData';
import { assets, loadScene, Node, Prefab, prefabSources, sceneName, sceneRoot } from '../engine';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { HEARTBEAT } from '../net/Heartbeat';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { PlatformManager } from '../platform/PlatformManager';
import { BaseDialog } from '../ui/BaseDialog';
import { BaseView } from '../ui/BaseView';
import { LayerManager } from '../ui/LayerManager';
import { MsgManager } from '../ui/messages/MsgManager';
import { touchScale } from '../ui/TouchSize';
import type { KnownWindow, WindowParams } from '../ui/WindowParams';
import { DialogLayer } from '../ui/windowConst';
import { windowRows } from '../ui/windows';
import '../ui/register';

/** The page and the headless tests pass their time differently. */
export interface Clock {
  /** Until nothing is loading or moving any more. */
  rest(): Promise<void>;
  wait(seconds: number): Promise<void>;
}
interface Stage extends Clock {
  /** Opens a window, or a panel of one, and waits until it stands. */
  open<Name extends string>(name: KnownWindow<Name>, params?: WindowParams<Name>): Promise<BaseView>;
}
export type Act = (stage: Stage) => Promise<unknown> | void;

type Shots = Readonly<Record<string, unknown>>;
const files = new Map(
  Object.entries(import.meta.glob<Shots>('../**/*.shot.ts')).map(([file, load]) => [
    /([^/]+)\.shot\.ts$/.exec(file)![1]!,
    load,
  ]),
);

/** A newer version of `BagDlg.shot.ts`. */
export function renewShots(file: string, load: () => Promise<Shots>): void {
  files.set(file, load);
}

/** What has its own parameters or steps. */
export async function sampleNames(): Promise<string[]> {
  const samples = [...files].map(async ([file, load]) =>
    Object.keys(await load()).map((shot) => (shot === 'default' ? file : `${file}.${shot}`)),
  );
  return (await Promise.all(samples)).flat().sort();
}

/** They tell of whom the player fights, or of what he has, and close where there is nothing: only the running game has them. */
export const ofTheWorld =
  /^(ActivityDlg\.xunbao\w+|BaoshiPopDlg|Buff(Dlg|Tips)|EquipTips\.|NewItemDlg|PlatYYFuliDlg|ReliveDlg|SpecialSkillDlg|TargetHeadDlg|TuJianDlg\.(bosses|conversion|payment)|XuanBingPopDlg|XunShouZhuPop|\w+Track)\b/;

/** In the registry some names end with a blank; nobody types it. */
const windows = new Map([...windowRows.keys()].map((name) => [name.trim(), name]));

/** Seen elsewhere: panels in their windows, the main interface as "main". To open that anew would put it before the guide. */
const elsewhere = /View(UI)?$|^(MainUI|RechargeDlg|GongshaTrack|KuaFuGongShaTrack)$/;

/** That, and every other window that there is. */
export async function shotNames(): Promise<string[]> {
  const there = [...windows].filter(([name, registered]) => {
    const { path } = windowRows.get(registered)!;
    return !files.has(name) && !elsewhere.test(name) && prefabSources.has(`prefab/${path}`);
  });
  return [...new Set([...there.map(([name]) => name), ...(await sampleNames())])].sort();
}

/** Whether it is opened in the running game; everything else gets a quiet desk, or a scene. */
export const isOfGame = (name: string): boolean => windows.has(name.split('.')[0]!) || ofTheWorld.test(name);

/** What a picture is of. All that stands on the main interface, as trackers do, counts as one window. */
export function windowsShown(name: string): readonly Node[] {
  if (sceneName() !== 'main') return sceneRoot.children.flatMap(({ children }) => children);
  const { BottomLayer, CenterLayer, TopLayer, TipsLayer } = LayerManager.instance;
  const dialog = LayerManager.instance.dlgList.get(windows.get(name.split('.')[0]!) ?? name);
  if (/^main$|Track\b/.test(name) || dialog?.level === DialogLayer.Bottom) return [BottomLayer];
  return [CenterLayer, TopLayer, TipsLayer].flatMap(({ children }) => children);
}

export async function takeShot(name: string, clock: Clock): Promise<void> {
  await setStage(clock);
  const [file, shot = 'default'] = name.split('.') as [string, string?];
  const act = (await files.get(file)?.())?.[shot] ?? null;
  const stage: Stage = { ...clock, open: (window, params) => open(window, params, clock) };
  if (typeof act !== 'function') await stage.open(file, act);
  else await (act as Act)(stage);
}

/** The map on which pictures are usually taken. */
const HOME = '1001';
/** Seconds for an answer. */
const PATIENCE = 5;
/** Seconds in which the panel of a map hears how things stand there. */
const NEWS = 1;

/**
 * What stands on the main interface while the player is on a map: `export default onMap('6041')`, or at a cell of it:
 * `onMap('6041,48,24')`. A command for game masters may come first: `onMap('6022', 'event;hd006')`.
 */
export const onMap =
  (place: string, command = ''): Act =>
  async (clock) => {
    if (command) NetClient.sendMsg(MsgId.C2S_12, { strValue: command });
    await visit(place, clock);
    // Of what opens by itself on arrival only the map's own panel is meant.
    closeWindows(currentMapRow()?.trackId);
  };

async function visit(place: string, { rest, wait }: Clock): Promise<void> {
  const [mapId] = place.split(',');
  const isThere = () => GlobalData.playerData.curMapId === mapId;
  if (isThere() && place === mapId) return;
  NetClient.sendMsg(MsgId.C2S_12, { strValue: `map;${place}` });
  for (let waited = 0; !isThere() && waited < PATIENCE; waited += 0.1) await wait(0.1);
  await wait(NEWS);
  await rest();
}

/** Holds the panel that was opened last. */
let holder: Node | null = null;

/** In the game itself the windows close; without one each picture gets a desk of its own. */
async function setStage(clock: Clock): Promise<void> {
  const { rest } = clock;
  holder?.destroy();
  holder = null;
  if (sceneName() === 'main') {
    closeWindows();
    await visit(HOME, clock);
    return;
  }
  loadScene('desk');
  await rest();
  MsgManager.init();
  fillPlayer();
  if (ConfigManager.loadComp) return;
  DownLoadManager.getInstance().initRemoteConfig(() => ConfigManager.loadAllConfig());
  await rest();
}

/** What the game has opened by itself and keeps open, such as trackers. */
let standing: ReadonlySet<string> | null = null;

/** For good: what one picture has left in a window must not show in the next. */
export function closeWindows(but?: string | null): void {
  const layers = LayerManager.instance;
  const open = [...layers.dlgList].filter(([, { level }]) => level === DialogLayer.Bottom);
  standing ??= new Set(open.map(([name]) => name));
  for (const [name, info] of layers.dlgInfo) {
    if (standing.has(name) || name === but) continue;
    layers.closeDlg(name);
    info.node?.destroy();
    layers.dlgInfo.delete(name);
  }
  sceneRoot.getChild('Canvas/TopPopup')?.destroy();
}

/** Somebody who may see most of the game. */
function fillPlayer(): void {
  GlobalData.startLogin();
  const { playerData } = GlobalData;
  playerData.id = 'desk';
  playerData.origanlName = 's1.沈青岚';
  const values = [
    [NET_ATT.net_level, 68],
    [NET_ATT.attr_exp, 1_284_000],
    [NET_ATT.attr_money, 26_480],
    [NET_ATT.attr_bind_money, 8_135],
    [NET_ATT.attr_gold, 180],
    [NET_ATT.attr_bind_gold, 1_200],
  ] as const;
  for (const [id, value] of values) playerData.netData.setValue(id, value);
}

async function open(typed: string, params: unknown, clock: Clock): Promise<BaseView> {
  const name = windows.get(typed) ?? typed;
  const row = windowRows.get(name);
  if (!row) throw new Error(`there is no window "${name}"`);
  const { rest } = clock;
  const layers = LayerManager.instance;
  let view: BaseView | null = null;
  const [standsAlone] = await Promise.all([isDialog(`prefab/${row.path}`), rest()]);
  if (standsAlone) {
    layers.showDlg(name, params);
    await rest();
    view = layers.getDialogByName(name);
  } else {
    holder = new Node(name);
    holder.scale = layers.defaultScale;
    holder.parent = layers.CenterLayer;
    holder.addComponent(BaseView).showSubView(name, holder, 0, params, ({ uiPane }) => {
      view = uiPane;
    });
    await rest();
    // As `BaseTips` does.
    const { width = 1, height = 1 } = (view as BaseView | null)?.node ?? {};
    if (/Tips$/.test(name) && PlatformManager.isMobileGame) holder.scale = touchScale(1.5, width, height);
  }
  if (!view) throw new Error(`"${name}" did not open`);
  await answered(clock);
  return view;
}

/** Until the server has said all that was asked of it, and what came of that. It answers one after the other. */
async function answered({ rest, wait }: Clock): Promise<void> {
  const client = NetClient.getInstance();
  for (let round = 0; NetClient.socketIsConnect() && (round < 2 || client.pending) && round < 9; round++) {
    let isLast = false;
    NetClient.sendMsgCallBack(HEARTBEAT, { strValue: SvrTimeUtils.svrCurTime }, () => {
      isLast = true;
    });
    for (let waited = 0; !isLast && waited < PATIENCE; waited += 0.05) await wait(0.05);
    await rest();
  }
}

/** Panels stand inside windows: the registry does not open them by themselves. */
function isDialog(path: string): Promise<boolean> {
  return new Promise((resolve) =>
    assets.load(path, Prefab, (_error, prefab) =>
      resolve(
        !prefab ||
          prefab.plan.components.some(
            ({ type }) => type === BaseDialog || type.prototype instanceof BaseDialog,
          ),
      ),
    ),
  );
}
