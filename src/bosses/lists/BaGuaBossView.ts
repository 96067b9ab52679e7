/*
 * Fills in what BossMapsView leaves to its subclasses: rows of type 2, request 2076, and a test
 * for resting bosses that is passed to lairsOf. Challenging needs a chosen lair and otherwise does
 * nothing.
 */
import { MsgId } from '../../net/proto/MsgId';
import { BossMapsView } from './BossMapsView';
import { type Entry, lairsOf, State } from './lairs';
import { challenge } from './maps';

/** The floors of the eight trigrams. */
export class BaGuaBossView extends BossMapsView {
  protected override readonly type = 2;

  protected override readonly request = MsgId.C2S_2076;

  protected override lairsOf(list: readonly Entry[]) {
    return lairsOf(list, undefined, (state) => state === State.resting);
  }

  onChallenge(): void {
    if (this.lair) challenge(this.lair.mapId);
  }
}
