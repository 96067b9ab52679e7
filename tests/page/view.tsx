/** Small scenes whose pixels and counts the test of the display asks for. */
import {
  Camera,
  Component,
  engine,
  errors,
  instantiate,
  Label,
  Mask,
  type Node,
  Prefab,
  ports,
  Sprite,
  SpriteFrame,
  sceneRoot,
  screen,
  stopTweens,
  Texture,
  tween,
} from '#engine';
import type { Child, NodeProps } from '#src/engine/jsx/jsx-runtime';
import { startView, texts } from '#src/engine/view/index';
import { textureOf } from '#src/engine/view/pictures';
import { browserSource } from '#src/platform/browser/source';

/**
 * Awaited before anything else, because the checks read their pixels and counts from this one
 * view.
 */
const view = await startView(document.querySelector('canvas')!);
// Nodes are placed and pixels are read by the same numbers, so one unit of the scene has to be one
// pixel of the canvas; (200, 150) is its middle.
screen.fit(400, 300);
ports.source = browserSource;
sceneRoot._run(true);

/** One colour all over. */
async function plain(color: string, sharpness?: number): Promise<SpriteFrame> {
  const canvas = new OffscreenCanvas(8, 8);
  const pen = canvas.getContext('2d')!;
  pen.fillStyle = color;
  pen.fillRect(0, 0, 8, 8);
  // The canvas writes PNG unless told otherwise, which loses nothing, so an opaque colour comes
  // back from the file exactly as it was filled in.
  const file = await (await canvas.convertToBlob()).arrayBuffer();
  return new SpriteFrame(new Texture(await browserSource.picture(new Uint8Array(file), sharpness)));
}
const red = await plain('#ff0000');
const blue = await plain('#0000ff');
/**
 * Kept apart from the other two because one check frees it together with its texture, while red
 * and blue are shared by many scenes and must stay alive.
 */
const doomed = await plain('#00ff00');

/**
 * The step of zero seconds lets the engine take in the new nodes without any time passing. The
 * root stays until somebody destroys it: a check itself, or the clean-up after it.
 */
function show(content: () => Child): Node {
  const root = instantiate(new Prefab('Check', content));
  root.parent = sceneRoot;
  engine.step(0);
  return root;
}

/** Red, green and blue at points of the screen, from the bottom left, as hex digits. */
function colors(...points: [x: number, y: number][]): string[] {
  // Takes in what the caller has just changed with a step of no time, so a check may alter nodes
  // and call this at once.
  const { gl } = view.renderer;
  engine.step(0);
  // A canvas keeps its picture only until the browser has shown it.
  view.renderer.render(view.renderer.lastObjectRendered);
  // WebGL counts rows from the bottom, as the scene does, so y needs no turning.
  return points.map(([x, y]) => {
    const pixel = new Uint8Array(4);
    gl.readPixels(x, y, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel);
    // Alpha is dropped and only the upper four bits of each part are kept, so slight rounding does
    // not show: 255 gives f, 128 gives 8, and pure red reads f00.
    return [...pixel.slice(0, 3)].map((part) => (part >> 4).toString(16)).join('');
  });
}

/**
 * The given place is spread after the default size, so a scene may override one side and keep the
 * other at 100. The children follow the sprite and therefore lie above it.
 */
const Box = ({ frame = red, children, ...place }: NodeProps & { frame?: SpriteFrame; children?: Child }) => (
  <node width={100} height={100} {...place}>
    <Sprite frame={frame} />
    {children}
  </node>
);

/** What should be seen is said by the test. */
const pictures: Record<string, () => string[]> = {
  'what moves is seen there, also when nearly all around it goes in the same frame'() {
    const root = show(() => (
      <node x={200} y={150}>
        {Array.from({ length: 100 }, () => (
          <Box />
        ))}
        <Box name="last" frame={blue} />
      </node>
    ));
    // All 101 boxes share one spot, and the blue one is uppermost as the last child.
    const before = colors([200, 150]);
    const last = root.getChild('last')!;
    // A hundred boxes are hidden and the last one is moved before the next step, so both fall into
    // one frame. It then spans 250 to 350: its old middle at 200 must be empty and 300 filled.
    for (const child of root.children) child.active = child === last;
    last.x = 100;
    const after = colors([200, 150], [300, 150]);
    root.destroy();
    return [...before, ...after];
  },
  'children lie on top, the last one uppermost'() {
    const root = show(() => (
      <Box x={200} y={150}>
        <Box name="a" frame={blue} width={50} />
        <Box name="b" height={50} />
      </Box>
    ));
    // The first point lies in both children, the second only in the tall one, the third only in
    // the wide one: x = 160 is left of the narrow box, which begins at 175.
    const before = colors([200, 150], [200, 180], [160, 150]);
    // Far beyond the two children there are, so the index has to be taken as the last place, which
    // brings this box to the top.
    root.getChild('a')!.setSiblingIndex(9999);
    return [...before, ...colors([200, 150])];
  },
  'opacity and hiding act on all below'() {
    const root = show(() => (
      <node x={200} y={150} opacity={128}>
        <Box />
        <Box name="late" active={false} frame={blue} />
      </node>
    ));
    const before = colors([200, 150]);
    root.opacity = 255;
    root.getChild('late')!.active = true;
    const shown = colors([200, 150]);
    root.active = false;
    return [...before, ...shown, ...colors([200, 150])];
  },
  'a mask clips what is below, also when mirrored'() {
    const root = show(() => (
      <node x={100} y={150} width={60} height={60}>
        <Mask />
        <Box x={30} width={200} />
      </node>
    ));
    // The mask spans 70 to 130 across and 120 to 180 upwards, while the box below it reaches from
    // 30 to 230 and from 100 to 200. So 125 is inside, and both 135 and the height 185 are cut off
    // although the box covers them.
    const before = colors([125, 150], [135, 150], [100, 185]);
    // Mirrored and narrowed, the mask spans 90 to 110 and the box -30 to 170. The box still covers
    // 115, so only the mask can keep that point empty.
    root.scaleX = -1;
    root.width = 20;
    return [...before, ...colors([105, 150], [115, 150])];
  },
  'grey, fills and missing pictures'() {
    const root = show(() => (
      <node x={200} y={150}>
        <node name="grey" x={-100} width={50} height={50}>
          <Sprite frame={red} grey={true} />
        </node>
        <node name="bar" width={50} height={50}>
          <Sprite frame={red} fill="horizontal" fillRange={0.5} />
        </node>
        <node name="clock" x={100} width={50} height={50}>
          <Sprite frame={red} fill="radial" fillRange={0.25} />
        </node>
      </node>
    ));
    // The half-filled bar spans 175 to 225, so 190 and 210 lie on either side of its edge at 200.
    // The last three points stand in three different quarters of the clock around (300, 150), of
    // which one quarter is filled.
    const before = colors([100, 150], [190, 150], [210, 150], [290, 160], [290, 140], [310, 160]);
    root.getChild('grey', Sprite)!.frame = null;
    root.getChild('clock', Sprite)!.frame = doomed;
    const shown = colors([100, 150], [290, 160]);
    // The sprite still holds this frame when the frame and its texture are freed. The last reading
    // draws the node once more in that state.
    doomed.free();
    doomed.texture.free();
    return [...before, ...shown, ...colors([290, 160])];
  },
  'cameras draw their layers below the interface, in the order of the tree'() {
    const root = show(() => (
      <node x={200} y={150}>
        <node name="camera" x={50}>
          <Camera layers={2} />
        </node>
        <node name="people">
          <Box name="a" layer={2} x={100} zIndex={2} />
          <Box name="b" layer={2} x={100} zIndex={1} frame={blue} />
          <Box name="unseen" layer={4} x={-100} />
        </node>
        <Box x={50} y={40} height={20} frame={blue} />
      </node>
    ));
    // The camera stands at 250 and the people at 300, so they appear 50 right of the middle,
    // around 250. There the interface box covers heights 180 to 200. The box of the other layer
    // would appear around 50 if it were drawn.
    const before = colors([250, 150], [250, 190], [50, 150]);
    const people = root.getChild('people')!;
    // Until this call the order of the tree counts, with the second box on top; zIndex puts the
    // first one there.
    people.sortChildren();
    const sorted = colors([250, 150]);
    // The camera now stands where the people are, so they appear from 150 to 250 instead of 200 to
    // 300: 160 is newly covered and 295 is left.
    root.getChild('camera')!.x = 100;
    const moved = colors([160, 150], [295, 150]);
    people.active = false;
    return [...before, ...sorted, ...moved, ...colors([200, 150])];
  },
  'a node goes into what it held until now'() {
    const root = show(() => (
      <node>
        <Box x={200} y={150}>
          <Box frame={blue} width={50} />
        </Box>
      </node>
    ));
    const [outer] = root.children;
    const [inner] = outer!.children;
    inner!.setPosition(100, 150);
    // The inner box has to leave before the outer one goes into it; the other way round each would
    // hold the other. At the end the outer one stands at 100 + 100 = 200.
    inner!.parent = root;
    outer!.parent = inner!;
    outer!.setPosition(100, 0);
    return colors([90, 150], [200, 150]);
  },
  'a text grows from nothing'() {
    const root = show(() => (
      <node x={200} y={150} scale={0}>
        <Label string="█" fontSize={60} />
      </node>
    ));
    // With the step in show, the text has now been through two frames at scale 0 before it gets a
    // size.
    engine.step(0);
    root.scale = 1;
    return colors([200, 150]);
  },
  'texts have their colour with and without the sign before it'() {
    // The last word is no colour in either form. The three texts stand at 100, 200 and 300, just
    // where the points are read.
    show(() => (
      <node>
        {['#00ff00', 'ff0000', 'none'].map((color, i) => (
          <node x={100 + i * 100} y={150}>
            <Label string="█" fontSize={60} color={color} />
          </node>
        ))}
      </node>
    ));
    return colors([100, 150], [200, 150], [300, 150]);
  },
  'what is missing is told with its place, and the rest is drawn'() {
    const told: string[] = [];
    errors.log = (text) => told.push(text);
    const root = show(() => (
      <node name="BagDlg" x={200} y={150}>
        <Box />
        <node name="icon" width={50} height={50}>
          <Sprite frame="common/no" />
        </node>
        <node name="txtNum">
          <Label string="12" font="numbers/no" />
        </node>
      </node>
    ));
    // The first missing picture was named when the scene was built, this one is set on a living
    // sprite.
    root.getChild('icon', Sprite)!.frame = 'common/none';
    engine.step(0);
    // The order matters: colors steps and draws first, so whatever is logged on the way is in the
    // list before it is spread. At height 180 the point is above the icon and still in the box.
    return [...colors([200, 180]), ...told];
  },
  'a line is a pixel wide, however small'() {
    const root = show(() => <Box x={200} height={1} scale={0.3} />);
    // The line is only 0.3 pixels high and could slip between two rows of pixels. It is shifted by
    // parts of a pixel, and each time the red rows among five are counted.
    return [0, 0.3, 0.6, 0.9].map((part) => {
      root.y = 150 + part;
      const rows = colors([200, 148], [200, 149], [200, 150], [200, 151], [200, 152]);
      return String(rows.filter((row) => row === 'f00').length);
    });
  },
  'what comes into sight from far away is drawn'() {
    const root = show(() => <Box x={5000} y={150} />);
    const before = colors([200, 150]);
    root.x = 200;
    return [...before, ...colors([200, 150])];
  },
  'what moves takes all below it along, and nothing else'() {
    const root = show(() => (
      <node x={200} y={100} angle={90} scale={0.5}>
        <node name="moved">
          <node>
            <Box />
          </node>
        </node>
        <Box frame={blue} x={100} y={200} />
      </node>
    ));
    const moved = root.getChild('moved')!;
    moved.x = 160;
    // Turned by 90 degrees and halved, 160 to the right becomes 80 upwards: (200, 180). The blue
    // box at (100, 200) goes to (-100, 50) from the root, thus (100, 150), and must stay there
    // throughout.
    const seen = colors([200, 100], [200, 180], [100, 150]);
    moved.active = false;
    engine.step(0);
    // Unseen, it has no place in the picture that could be moved.
    moved.x = 0;
    seen.push(...colors([200, 100], [100, 150]));
    moved.active = true;
    return [...seen, ...colors([200, 100], [100, 150])];
  },
  'what was hidden while the panel around it began to move is shown again'() {
    const root = show(() => (
      <node x={200} y={150}>
        <node name="panel">
          <Box name="late" />
        </node>
      </node>
    ));
    const panel = root.getChild('panel')!;
    const late = panel.getChild('late')!;
    late.active = false;
    // The panel shifts by one pixel in nearly every frame while its child is hidden, so the child
    // misses all of these moves before it is shown again.
    for (let i = 0; i < 20; i++) {
      panel.x = i % 2;
      engine.step(0);
    }
    const before = colors([200, 150]);
    late.active = true;
    return [...before, ...colors([200, 150])];
  },
  'nothing is left of an earlier shape, mask or place'() {
    const root = show(() => (
      <node x={200} y={150}>
        <node name="clock" x={-100} width={50} height={50}>
          <Sprite frame={red} fill="radial" fillRange={0.25} />
        </node>
        <node name="masked" width={20} height={20}>
          <Sprite frame={red} />
          <Mask />
          <Box frame={blue} width={60} height={60} />
        </node>
      </node>
    ));
    root.getChild('clock', Sprite)!.fillRange = 1;
    // The point lies right of the middle of the clock, in a shape that was a quarter and is now
    // whole.
    const seen = colors([120, 150]);
    const masked = root.getChild('masked')!;
    masked.removeComponent(masked.getComponent(Mask)!);
    // 25 from the middle is outside the mask, which reaches 10, but inside the box, which reaches
    // 30: it is blue only once the mask is gone.
    seen.push(...colors([225, 150]));
    // NaN spreads through every sum it enters, so one frame with it would spoil the place for good
    // if anything were reckoned from the previous one.
    root.x = Number.NaN;
    engine.step(0);
    root.x = 200;
    return [...seen, ...colors([200, 150])];
  },
  'texts are painted for the size at which they rest'() {
    const root = show(() => (
      <node x={200} y={150}>
        <node name="hidden">
          <Label string="hidden" />
        </node>
        <node name="pulse">
          <Label string="pulse" />
        </node>
      </node>
    ));
    const hidden = root.getChild('hidden')!;
    hidden.active = false;
    hidden.scale = 2;
    const before = texts.painted;
    // The pulse has another size in each frame, up to 1.59, and never rests. The hidden text got
    // its double size unseen and appears halfway. Painting at every size would make the returned
    // number grow with the frames.
    for (let i = 0; i < 60; i++) {
      if (i === 30) hidden.active = true;
      root.getChild('pulse')!.scale = 1 + i / 100;
      engine.step(0);
    }
    return [`${texts.painted - before}`];
  },
};

/**
 * Taken before, during and after the life of a window, so that whatever outlives its nodes shows
 * as a difference.
 */
const counts = () => ({
  ...engine.count(),
  mirrors: view.count.mirrors,
  texts: texts.kept,
  listeners: screen.listenerCount,
});

/**
 * Leaves a listener, a timer and an endless tween behind and removes none of them itself, so that
 * their end depends on the destruction of the node.
 */
class Busy extends Component {
  onLoad() {
    screen.on('resize', this.update, this);
    this.schedule(() => {}, 1);
    tween(this.node).by(9, { x: 9 }).forever().start();
  }
  update() {}
}

/**
 * Each row has four nodes, which makes 1001 with the outer one. The rows rise by only 24.9 in all,
 * so every one stays in view.
 */
const Window = () => (
  <node x={200} y={150}>
    {Array.from({ length: 250 }, (_, i) => (
      <node name="row" y={i / 10}>
        <Busy />
        <Box />
        <node name="text">
          <Label string={`row ${i}`} />
        </node>
        <node />
      </node>
    ))}
  </node>
);

function work() {
  const before = counts();
  const root = show(Window);
  const full = counts();
  // A moving row would need new pictures all the time, and the count for the still window would
  // say nothing.
  for (const busy of root.findBelow(Busy)) stopTweens({ target: busy.node });
  engine.step(0.1);

  const drawn = () => [view.count.frames, texts.painted];
  const since = ([frames, painted]: number[]) => [view.count.frames - frames!, texts.painted - painted!];
  let start = drawn();
  // One second in which nothing visible changes, though the timers of all rows come due in it.
  for (let i = 0; i < 60; i++) engine.step(1 / 60);
  const still = since(start);
  start = drawn();
  // One text of 250 changes, so the difference shows how much work a single label causes.
  root.children[7]!.getChild('text', Label)!.string = 'another text';
  for (let i = 0; i < 60; i++) engine.step(1 / 60);
  const oneLabel = since(start);

  root.destroy();
  // One more step after the destruction, so that what the engine puts off until a frame is done
  // before the last count.
  engine.step(0);
  return { before, full, still, oneLabel, after: counts() };
}

/** The same place: drawn for the first time, after nobody has seen it for long, and on another graphics card. */
async function returning(sharpness: number): Promise<string[]> {
  // Half transparent, so that a mistake with alpha in any of the three ways to the card would
  // change the colour.
  const veil = await plain('#ff000080', sharpness);
  show(() => <Box x={200} y={150} frame={veil} />);
  const { canvas, gc, gl } = view.renderer;
  const { source } = textureOf(veil.texture.picture);
  const seen = [`${veil.pixelWidth} as ${source.pixelWidth}`, ...colors([200, 150])];
  // Goes on once the source no longer holds the decoded bitmap; from then on the picture has to
  // come from elsewhere when it is needed again.
  while (source.resource instanceof ImageBitmap) await new Promise(requestAnimationFrame);

  const { maxUnusedTime } = gc;
  // With a limit below zero even what was used a moment ago counts as unused for too long. The
  // usual limit returns right after the run.
  gc.maxUnusedTime = -1;
  gc.run();
  gc.maxUnusedTime = maxUnusedTime;
  // The card's data is looked up before colors draws, since drawing would bring it back.
  seen.push(source._gpuData[view.renderer.uid] ? 'kept' : 'gone', ...colors([200, 150]));

  const card = gl.getExtension('WEBGL_lose_context')!;
  const isBack = new Promise((resolve) => canvas.addEventListener('webglcontextrestored', resolve));
  // WebGL permits the restoring only after the event of the loss has been handled, so the call
  // waits in a timer until all listeners are through. Both listeners must be there before the
  // context is lost.
  canvas.addEventListener('webglcontextlost', () => setTimeout(() => card.restoreContext()), { once: true });
  card.loseContext();
  await isBack;
  seen.push(...colors([200, 150]));
  sceneRoot.destroyChildren();
  return seen;
}

Object.assign(window, {
  checks: {
    returning,
    picture(name: string) {
      const seen = pictures[name]!();
      // Clears away what a check has left standing, and the step lets the engine finish with it
      // before the next scene.
      sceneRoot.destroyChildren();
      engine.step(0);
      return seen;
    },
    work,
  },
});
