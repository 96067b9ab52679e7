import { beforeEach, expect, test } from 'vitest';
import { GlobalConfig } from '../data/player/GlobalConfig';
import { host, Node, sceneRoot, screen } from '../engine';
import { startHeadless } from '../engine/headless';
import { PlatformManager } from '../platform/PlatformManager';
import { ViewResize } from './ViewResize';

const size = (text: string) => {
  const [width, height] = text.split('x').map(Number) as [number, number];
  return { width, height };
};

beforeEach(() => {
  startHeadless();
  PlatformManager.isMobileGame = false;
});

test.for([
  // The design size, a smaller window, one where the scale stops, and a big one: nothing is enlarged.
  ['desktop', '1920x910', '1920x910'],
  ['desktop', '1280x720', '1920x1080'],
  ['desktop', '800x600', '1333x1000'],
  ['desktop', '3840x1820', '3840x1820'],
  ['phone', '2340x1080', '1625x750'],
  ['phone', '1024x768', '1334x1001'],
  // The touch interface in a desktop browser: its design size, but the desktop's rule.
  ['desktop, touch', '1334x750', '1334x750'],
  ['desktop, touch', '1067x600', '1334x750'],
])('%s, window %s shows %s points', ([device, window, view]) => {
  Object.assign(host.platform, { browser: true, mobile: device === 'phone' });
  PlatformManager.isMobileGame = device !== 'desktop';
  const node = new Node();
  node.addComponent(ViewResize);
  node.parent = sceneRoot.children[0]!;

  const { width, height } = size(window!);
  Object.assign(screen, { windowWidth: width, windowHeight: height });
  screen.emit('window-resize');
  // A page in the background has no size.
  Object.assign(screen, { windowWidth: 0, windowHeight: 0 });
  screen.emit('window-resize');

  expect({ width: screen.width, height: screen.height }).toEqual(size(view!));
  expect(GlobalConfig.curViewSize).toEqual(size(view!));
  expect(GlobalConfig.halfScreenWidth).toBe(Math.floor(size(view!).width / 2));
});
