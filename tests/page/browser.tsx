/** An edit box in the middle of the window, the engine's host, and a record of what the game hears. */
import {
  Component,
  EditBox,
  engine,
  host,
  input,
  instantiate,
  Label,
  on,
  Prefab,
  sceneRoot,
  screen,
} from '#engine';
import { startView } from '#src/engine/view/index';
import { fillHost } from '#src/platform/browser/host';
import { listenTo } from '#src/platform/browser/pointer';
import { editOver } from '#src/platform/browser/typing';
import { followWindow } from '#src/platform/browser/window';

/**
 * Text events and keys go into one list, so their order among each other can be read from it.
 */
const heard: string[] = [];

class Form extends Component {
  changed(text: string) {
    heard.push(`changed ${text}`);
  }
  entered(box: EditBox) {
    heard.push(`entered ${box.string}`);
  }
}

const canvas = document.querySelector('canvas')!;
fillHost();
screen.on('window-resize', () => screen.fit(screen.windowWidth, screen.windowHeight));
EditBox.port = editOver(canvas);
// The module waits here until the view has started; what follows, `window.heard` included, exists
// only afterwards.
followWindow(canvas, await startView(canvas));
listenTo(canvas);
input.on('keydown', (code) => heard.push(`key ${code}`));

/**
 * `on` names the method as a string, so renaming `changed` or `entered` in `Form` must be done
 * here too.
 */
const form = instantiate(
  new Prefab('Form', () => (
    <node>
      <Form />
      <node width={300} height={40}>
        <EditBox maxLength={4} changed={on(Form, 'changed')} enter={on(Form, 'entered')} />
        <node name="Text">
          <Label fontSize={20} />
        </node>
      </node>
    </node>
  )),
);
form.parent = sceneRoot;
sceneRoot._run(true);
engine.step(0);

// The array itself is handed out, not a copy: later entries appear in it, and it must not be
// replaced.
Object.assign(window, { host, heard });
