/**
 * A worker that reads pictures with more pixels than the screen can show and makes them smaller. On the page's own thread
 * each would take as long as some frames.
 */

export interface Order {
  readonly id: number;
  readonly file: Blob;
  /** Pixels of the file for one that stays, in each direction. */
  readonly step: number;
}
/** The size is that of the file; without an image it cannot be read. */
export interface Shrunk {
  readonly id: number;
  readonly image?: ImageBitmap;
  readonly width: number;
  readonly height: number;
}

const PLAIN = { premultiplyAlpha: 'premultiply', colorSpaceConversion: 'none' } as const;

self.onmessage = async ({ data: { id, file, step } }: MessageEvent<Order>) => {
  const answer = (shrunk: Omit<Shrunk, 'id'>, transfer: Transferable[] = []) =>
    self.postMessage({ id, ...shrunk }, { transfer });
  try {
    const whole = await createImageBitmap(file, PLAIN);
    const { width, height } = whole;
    const image = await createImageBitmap(whole, {
      ...PLAIN,
      resizeWidth: Math.ceil(width / step),
      resizeHeight: Math.ceil(height / step),
      resizeQuality: 'medium',
    });
    whole.close();
    answer({ image, width, height }, [image]);
  } catch {
    answer({ width: 0, height: 0 });
  }
};
