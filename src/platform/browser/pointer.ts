/** Hands the browser's pointer, wheel and key events to the game, inside the browser's own event. */
import { host, input, keyCodeAt, type RawPointer, screen } from '../../engine';

const kinds = {
  pointerdown: 'down',
  pointermove: 'move',
  pointerup: 'up',
  pointercancel: 'cancel',
  pointerleave: 'leave',
} as const;

export function listenTo(canvas: HTMLCanvasElement): void {
  for (const type of Object.keys(kinds) as (keyof typeof kinds)[]) {
    canvas.addEventListener(type, (event) => {
      const kind = type === 'pointermove' ? kindOfMove(event) : kinds[type];
      const raw = rawOf(event, canvas);
      if (kind === 'leave' && !raw.mouse) return;
      if (kind === 'down') {
        canvas.setPointerCapture(raw.id);
        // In a frame of another page the keys come only then, and after a page inside the game has had them.
        if (document.activeElement instanceof HTMLIFrameElement) document.activeElement.blur();
        if (!document.hasFocus()) window.focus();
      }
      input.pointer(kind, raw);
    });
  }
  // Else the browser takes the focus from an edit box that the same press has opened.
  canvas.addEventListener('mousedown', (event) => event.preventDefault());
  canvas.addEventListener('contextmenu', (event) => event.preventDefault());
  canvas.addEventListener('wheel', turn, { passive: false });

  window.addEventListener('keydown', (event) => press(event, true));
  window.addEventListener('keyup', (event) => press(event, false));
  window.addEventListener('blur', () => input.blur());
  host.on('hidden', () => input.blur());
  input.on('cursor', (style: string) => {
    canvas.style.cursor = style;
  });
}

/** While one button of the mouse is held, the browser tells of the others by a movement. */
function kindOfMove({ pointerType, button, buttons }: PointerEvent): 'move' | 'down' | 'up' {
  if (pointerType !== 'mouse' || button < 0) return 'move';
  return buttons & [1, 4, 2, 8, 16][button]! ? 'down' : 'up';
}

function rawOf(event: PointerEvent, canvas: HTMLCanvasElement): RawPointer {
  const ratio = canvas.width / canvas.clientWidth;
  // The middle of the pixel, measured by the scene's own height: the uppermost row lies within it, too.
  const down = (event.offsetY * ratio + 0.5) / canvas.height;
  return {
    id: event.pointerId,
    x: event.offsetX * ratio + 0.5,
    y: (1 - down) * screen.height * screen.scale,
    mouse: event.pointerType === 'mouse',
    button: Math.max(event.button, 0),
  };
}

function turn(event: WheelEvent): void {
  // With Ctrl the player zooms the page.
  if (event.ctrlKey) return;
  event.preventDefault();
  const canvas = event.currentTarget as HTMLCanvasElement;
  const unit = [1, 40, canvas.clientHeight][event.deltaMode]! * (screen.width / canvas.clientWidth);
  const [dx, dy] = event.shiftKey && !event.deltaX ? [event.deltaY, 0] : [event.deltaX, event.deltaY];
  input.wheel(dx * unit, dy * unit);
}

function press(event: KeyboardEvent, down: boolean): void {
  // The keyboards of phones name only the sign, which is enough for Enter.
  const code = keyCodeAt(event.code || event.key);
  // An input method has the key, or a field of the page around the game.
  if (!code || event.isComposing || event.keyCode === 229) return;
  const inField = event.target instanceof HTMLInputElement || event.target instanceof HTMLTextAreaElement;
  if (inField && !input.typing) return;
  const opened = input.press(code, down, event.repeat);
  const ofTheBrowser = event.ctrlKey || event.metaKey || event.altKey;
  if (opened || (down && !inField && !ofTheBrowser)) event.preventDefault();
}
