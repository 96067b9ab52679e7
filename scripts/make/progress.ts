/** Milliseconds between two lines. */
const PAUSE = 10_000;

/** Says what is being made, and now and then how far it is. It is called for each piece that is done. */
export function progress(what: string, count: number): () => void {
  let done = 0;
  let last = Date.now();
  console.log(`${what} …`);
  return () => {
    done++;
    if (Date.now() - last < PAUSE) return;
    last = Date.now();
    console.log(`${what}: ${done} of ${count}`);
  };
}
