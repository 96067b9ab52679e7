/** The page's start: display, ports and frame loop; then the first scene. */
import { addPrefabs, assets, EditBox, host, loadScene, ports, screen } from './engine';
import type { Element } from './engine/jsx/jsx-runtime';
import { canvasMeter, startView } from './engine/view';
import { startAudio } from './platform/browser/audio';
import { watchFonts } from './platform/browser/fonts';
import { runFrames } from './platform/browser/frames';
import { fillHost } from './platform/browser/host';
import { listenTo } from './platform/browser/pointer';
import { browserSource } from './platform/browser/source';
import { editOver } from './platform/browser/typing';
import { followWindow } from './platform/browser/window';

async function start(): Promise<void> {
  const canvas = document.querySelector('canvas')!;
  const query = new URLSearchParams(location.search);
  fillHost();
  ports.source = browserSource;
  ports.audio = startAudio();
  ports.measure = canvasMeter;
  EditBox.port = editOver(canvas);
  addPrefabs(import.meta.glob<{ default: () => Element }>('/resources/prefab/**/*.tsx'));

  const view = await startView(canvas);
  screen.on('window-resize', fit);
  followWindow(canvas, view);
  listenTo(canvas);
  watchFonts();
  runFrames();
  if (query.get('tools') === '1') (await import('./platform/browser/tools')).offerTools();

  const sheets = await fetch('sheets.json');
  assets.sheets = new Set<string>(await sheets.json());
  loadScene(query.get('scene') ?? 'parts');
}

/** Small windows show more points than they have pixels; in large ones nothing is enlarged. */
function fit(): void {
  const { windowWidth: width, windowHeight: height } = screen;
  const scale = host.platform.mobile
    ? Math.min(width / 1334, height / 750)
    : Math.min(1, Math.max(0.6, Math.min(width / 1920, height / 910)));
  screen.fit(Math.round(width / scale), Math.round(height / scale));
}

void start();
