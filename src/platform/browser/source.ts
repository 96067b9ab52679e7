import type { AssetSource } from '../../engine';
import { freePicture, readPicture } from '../../engine/view';

/** On a slow line the ground and the windows come before the figures, and everything before the music. */
const canWait = /\/remote_res\/(cloth|weapon|wing|mount\w*|effect|sound)\//;

/** Packaged files lie beside the page; everything else has a whole address. */
export const browserSource: AssetSource = {
  async fetch(url, onProgress) {
    const reply = await fetch(url, { priority: canWait.test(url) ? 'low' : 'auto' }).catch((error: Error) => {
      throw new Error(`no answer for "${url}": ${error.message}`);
    });
    // Many servers answer with the page itself for what they do not have.
    const isPage = reply.headers.get('content-type')?.startsWith('text/html') && !/\.html?$/.test(url);
    if (!reply.ok || isPage) throw new Error(`there is no file "${url}"`);
    if (!onProgress || !reply.body) return new Uint8Array(await reply.arrayBuffer());
    return readAll(reply.body, Number(reply.headers.get('content-length')), onProgress);
  },
  picture: readPicture,
  freePicture,
  async sound(bytes) {
    // Decoding needs no gesture, unlike playing.
    const reader = new OfflineAudioContext(2, 1, 44100);
    const buffer = await reader.decodeAudioData(bytes.slice().buffer);
    return { seconds: buffer.duration, source: buffer };
  },
};

async function readAll(
  body: ReadableStream<Uint8Array>,
  expected: number,
  onProgress: (part: number) => void,
): Promise<Uint8Array> {
  const parts: Uint8Array[] = [];
  let length = 0;
  const reader = body.getReader();
  for (let read = await reader.read(); !read.done; read = await reader.read()) {
    parts.push(read.value);
    length += read.value.length;
    // A packed file is longer than announced.
    if (expected) onProgress(Math.min(length / expected, 1));
  }
  const all = new Uint8Array(length);
  let at = 0;
  for (const part of parts) {
    all.set(part, at);
    at += part.length;
  }
  return all;
}
