/** Runs as a worker: told once how many milliseconds to wait between its messages, which hold nothing. */
self.onmessage = ({ data: ms }: MessageEvent<number>) => {
  const tick = () => {
    self.postMessage(null);
    setTimeout(tick, ms);
  };
  tick();
};

export {};
