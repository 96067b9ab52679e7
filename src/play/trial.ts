/** How the fight goes with whom the player has chosen by himself. */
import { NET_ATT } from '../data/attr/NetAtt';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import type { ThingBase } from '../world/things/ThingBase';

/** Milliseconds between two looks at what is left of its life, and how long all of it may take. */
const LOOK = 20_000;
const LONGEST = 120_000;

const lifeOf = (foe: ThingBase): number => foe.getData().getNumber(NET_ATT.net_hp);
let foeId = '';
let since = 0;
let before = 0;

export function beginTrial(foe: ThingBase): void {
  foeId = foe.id;
  since = SvrTimeUtils.clientTime;
  before = lifeOf(foe);
}
/** Whom the player wants to fight he fights to the end. */
export function endTrial(): void {
  foeId = '';
}

/** It would not fall for minutes. */
export function isHopeless(foe: ThingBase): boolean {
  const time = SvrTimeUtils.clientTime - since;
  if (foe.id !== foeId || time < LOOK) return false;
  const taken = before - lifeOf(foe);
  beginTrial(foe);
  return lifeOf(foe) * time > taken * LONGEST;
}
