import type { AssetSource } from '../../engine';
import { freePicture, readPicture } from '../../engine/view';
import { download } from './download';

/** On a slow line the ground and the windows come before the figures, and everything before the music. */
const canWait = /\/remote_res\/(cloth|weapon|wing|mount\w*|effect|sound)\//;

export const browserSource: AssetSource = {
  fetch: (url, isPatient) => download(url, { priority: canWait.test(url) ? 'low' : 'auto', isPatient }),
  picture: readPicture,
  freePicture,
  async sound(bytes) {
    // Decoding needs no gesture, unlike playing.
    const reader = new OfflineAudioContext(2, 1, rateOf(bytes));
    const buffer = await reader.decodeAudioData(bytes.slice().buffer);
    return { seconds: buffer.duration, source: buffer };
  },
};

/** A recording with few samples, such as those of FLAC files may be, would only take more memory with more of them. */
function rateOf(bytes: Uint8Array): number {
  const view = new DataView(bytes.buffer, bytes.byteOffset);
  return view.getUint32(0) === 0x664c6143 ? view.getUint32(18) >>> 12 : 44_100;
}
