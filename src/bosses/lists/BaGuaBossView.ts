import type { OpenBossPanelResp } from '../../net/proto/messages';
import { BossMapsView } from './BossMapsView';
import { lairsOf, State } from './lairs';
import { challenge } from './maps';

/** The floors of the eight trigrams. */
export class BaGuaBossView extends BossMapsView {
  protected override readonly type = 2;

  protected override askFor(mapId: string, then: (reply: OpenBossPanelResp) => void): void {
    this.ask(2076, { strValue: mapId }, then);
  }
  protected override lairsOf({ list }: OpenBossPanelResp) {
    return lairsOf(list, undefined, (state) => state === State.resting);
  }

  onChallenge(): void {
    if (this.lair) challenge(this.lair.mapId);
  }
}
