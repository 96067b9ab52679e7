/** Lays a real input field over the edit box that has the focus. */
import { type EditBox, type EditPort, face, host } from '../../engine';
import { Keyboard } from './keyboard';
import { layOver } from './place';

type Field = HTMLInputElement | HTMLTextAreaElement;

/**
 * At most one box is open at a time: box and field are set together by open and cleared together
 * by close, and each handler checks them first.
 */
export function editOver(canvas: HTMLCanvasElement): EditPort {
  let box: EditBox | null = null;
  let field: Field | null = null;
  let composing = false;
  const keyboard = new Keyboard(canvas);

  const make = (tag: 'input' | 'textarea'): Field => {
    const made = document.createElement(tag);
    made.className = 'edit';
    made.autocomplete = 'off';
    made.spellcheck = false;
    made.addEventListener('compositionstart', () => {
      composing = true;
    });
    made.addEventListener('compositionend', () => {
      composing = false;
      box?._typed(made.value);
    });
    made.addEventListener('input', () => {
      // During a composition the field holds half-made signs, so the box gets nothing until
      // compositionend passes on the whole text.
      if (!composing) box?._typed(made.value);
    });
    // When the player only looks at another window, the field stays the active one.
    made.addEventListener('blur', () => document.activeElement !== made && box?.blur());
    return made;
  };
  const fields = { input: make('input'), textarea: make('textarea') };

  // A mini game's host may have a keyboard of its own, and change what it does not allow.
  host.on('keyboard-complete', (told?: { value?: string }) => {
    if (!box || !field || !told?.value) return;
    field.value = told.value;
    box._typed(told.value);
    box.blur();
  });

  const follow = (followed: EditBox) => {
    // The loop ends by itself once the box is closed or another has taken its place.
    if (box !== followed || !field) return;
    // Must come before the lift, which measures where the field now lies.
    place(field, followed, canvas);
    keyboard.lift(field);
    requestAnimationFrame(() => follow(followed));
  };

  return {
    open(opened) {
      box = opened;
      field = fields[opened.multiline ? 'textarea' : 'input'];
      field.value = opened.string;
      field.placeholder = opened.placeholder;
      field.inputMode = opened.digitsOnly ? 'numeric' : 'text';
      composing = false;
      // Only a field that is in the page can be measured and take the focus.
      canvas.after(field);
      keyboard.open(field);
      follow(opened);
      field.focus({ preventScroll: true });
      if (opened.prose || opened.multiline) field.setSelectionRange(field.value.length, field.value.length);
      else field.select();
    },
    update(changed) {
      // Text that came from the field itself ends here, so typing does not move the caret.
      if (changed !== box || !field || field.value === changed.string) return;
      // The caret keeps its distance from the end: in "1234" with the caret after the 2 that is 2,
      // so "1,234" puts it at 3, still before the 3.
      const fromEnd = field.value.length - (field.selectionStart ?? 0);
      field.value = changed.string;
      const at = Math.max(0, field.value.length - fromEnd);
      field.setSelectionRange(at, at);
    },
    close(closed) {
      if (closed !== box || !field) return;
      const last = field;
      const unfinished = composing;
      // Cleared before the field goes, since its removal may fire blur, which would then reach the
      // box again.
      box = field = null;
      composing = false;
      // Closing cuts a composition short, so what stands in the field is handed over here.
      if (unfinished) closed._typed(last.value);
      last.remove();
      keyboard.close();
    },
  };
}

/** The letters stand exactly where the box's own label shows them. */
function place(field: Field, box: EditBox, canvas: HTMLCanvasElement): void {
  const { label, node } = box;
  const zoom = layOver(node, field, canvas);
  const text = label?.node;
  // From the node's left edge to the label's anchor: with x -90, anchorX 0.5 and width 200 it is
  // 10.
  const start = text ? text.x + node.anchorX * node.width : 0;
  // From the node's top down to the label's top, in the node's own points.
  const above = text ? (1 - node.anchorY) * node.height - text.y - (1 - text.anchorY) * text.height : 0;
  const side = !text || text.anchorX < 0.5 ? 'left' : text.anchorX > 0.5 ? 'right' : 'center';
  const indent = { left: start, center: 0, right: node.width - start }[side];
  Object.assign(field.style, {
    padding: `${box.multiline ? Math.max(0, above) * zoom : 0}px ${Math.max(0, indent) * zoom}px 0`,
    textAlign: side,
    color: box.color,
    fontFamily: label ? face(label.face).family : '',
    fontWeight: label ? face(label.face).weight : '',
    fontSize: `${(label?.fontSize ?? 16) * zoom}px`,
    lineHeight: `${(label?.lineHeight ?? 24) * zoom}px`,
  });
}
