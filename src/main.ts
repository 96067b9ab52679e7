/** The page's start: display, ports and frame loop; then the first scene. */
import { materials } from '../resources/shader/materials';
import { fetchForPortal } from './boot/ahead';
import { startAnew } from './data/GameUtils.session';
import { assets, EditBox, host, loadScene, ports, prefabSources, preloadScene, WebView } from './engine';
import { canvasMeter, registerMaterial, startView } from './engine/view';
import { startAudio } from './platform/browser/audio';
import { inTime } from './platform/browser/download';
import { watchFonts } from './platform/browser/fonts';
import { runFrames } from './platform/browser/frames';
import { fillHost } from './platform/browser/host';
import { listenTo } from './platform/browser/pointer';
import { browserSource } from './platform/browser/source';
import { editOver } from './platform/browser/typing';
import { framesOver } from './platform/browser/webView';
import { followWindow } from './platform/browser/window';
import './prefabs';

async function start(): Promise<void> {
  const canvas = document.querySelector('canvas')!;
  const query = new URLSearchParams(location.search);
  fillHost();
  host.call('programCame');
  ports.source = browserSource;
  ports.audio = startAudio();
  ports.measure = canvasMeter;
  EditBox.port = editOver(canvas);
  WebView.port = framesOver(canvas);
  for (const [path, load] of prefabSources) prefabSources.set(path, inTime(load));
  for (const [name, code] of Object.entries(materials)) registerMaterial(name, code);

  const visits = import.meta.env.DEV && (query.has('as') || query.has('open'));
  const first = host.platform.native ? 'native-login' : 'preloading';
  const scene = query.get('scene') ?? (visits ? 'main' : first);
  // The display takes as long to start as the first pictures take to come.
  const prepared = prepare(scene);
  followWindow(canvas, await startView(canvas));
  listenTo(canvas);
  watchFonts();
  runFrames();
  if (query.has('tools')) (await import('./tools/page')).offerTools(query.get('tools') === 'unseen');
  if (query.has('scene')) (await import('./tools/direct')).prepare();
  await prepared;
  if (visits) await (await import('./tools/page')).visit(query);
  else loadScene(scene);
}

async function prepare(scene: string): Promise<void> {
  const sheets = await browserSource.fetch('sheets.json');
  assets.sheets = new Set<string>(JSON.parse(new TextDecoder().decode(sheets)));
  if (scene === 'preloading') fetchForPortal();
  await new Promise<void>((resolve, reject) => {
    preloadScene(scene, (error) => (error ? reject(error) : resolve()));
  });
}

start().catch((error) => {
  console.error(error);
  startAnew();
});
