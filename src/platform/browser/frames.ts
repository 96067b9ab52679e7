import { engine, host } from '../../engine';

/** Drives the engine at its own frame rate. */
export function runFrames(): void {
  const start = performance.now() - engine.time;
  let last = 0;
  let next = 0;

  const frame = (now: number) => {
    requestAnimationFrame(frame);
    const pause = 1000 / engine.frameRate;
    // Two milliseconds of grace: screens never keep exactly to their rate.
    if (now < next - 2) return;
    next = Math.max(next + pause, now);
    const passed = now - last;
    last = now;
    // After a hidden page the clock is right, but the frame is one like any other.
    const dt = passed > 1000 ? pause : passed;
    engine.time = Math.max(engine.time, now - start - dt);
    engine.step(dt / 1000);
  };
  host.on('shown', () => {
    last = 0;
    engine.time = performance.now() - start;
  });
  requestAnimationFrame(frame);
}
