import { GlobalConfig } from '../data/player/GlobalConfig';
import { host, screen } from '../engine';
import { MyLog } from '../kit/MyLog';
import { PlatformManager } from '../platform/PlatformManager';
import { PHONE } from '../ui/HudSize';
import { MyComponent } from '../ui/MyComponent';

interface Size {
  width: number;
  height: number;
}

const DESKTOP: Size = { width: 1920, height: 910 };
/** Below this scale texts could not be read any more: the window then shows more points. */
const SMALLEST_SCALE = 0.6;

/** The visible size in points for a window in pixels. Both have the same shape, so nothing is ever distorted. */
function fitView(window: Size, design: Size, desktopBrowser: boolean): Size {
  const scaleX = window.width / design.width;
  const scaleY = window.height / design.height;
  if (desktopBrowser) {
    const scale = Math.min(Math.max(Math.min(scaleX, scaleY), SMALLEST_SCALE), 1);
    return { width: Math.round(window.width / scale), height: Math.round(window.height / scale) };
  }
  return hundredths(window) <= hundredths(design)
    ? { width: design.width, height: Math.round(window.height / scaleX) }
    : { width: Math.round(window.width / scaleY), height: design.height };
}

const hundredths = ({ width, height }: Size) => Math.round((width / height) * 100);

/** Keeps the picture in proportion to the window. Stands on the canvas of every scene. */
export class ViewResize extends MyComponent {
  override onLoad(): void {
    super.onLoad();
    screen.on('window-resize', this.onSizeChange, this);
    this.onSizeChange();
  }

  onSizeChange(): void {
    const window = { width: screen.windowWidth, height: screen.windowHeight };
    // A page that is not shown has no size; the last one holds until it has.
    if (!window.width || !window.height) return;
    const { browser, mobile } = host.platform;
    const design = mobile || PlatformManager.isMobileGame ? PHONE : DESKTOP;
    const view = fitView(window, design, browser && !mobile);
    GlobalConfig.designInitSize = { ...design };
    GlobalConfig.curViewSize = view;
    GlobalConfig.halfScreenWidth = Math.floor(view.width / 2);
    GlobalConfig.halfScreenHeight = Math.floor(view.height / 2);
    screen.fit(view.width, view.height);
    MyLog.log('window', window, 'view', view);
  }
}
