/** What the server tells of those around the player: who comes, changes, dies and leaves. */
import type { Actor } from '../data/attr/Actor';
import type { NetData } from '../data/attr/NetData';
import type {
  AroundMonster,
  AroundPlayer,
  AroundTrap,
  FellItemMsg,
  FellItemResp,
  Int2StrMsg,
  PetMsg,
  ReliveResp,
} from '../net/proto/messages';
import { MapRelations } from './MapManager.relations';

export abstract class MapSurroundings extends MapRelations {
  /** The map's `shield`: what is hidden on it. */
  mapShieldRule: readonly number[] | null = null;

  addUsers(_reply: AroundPlayer): void {}
  addMonster(_reply: AroundMonster): void {}
  addDropItem(_drop: FellItemMsg, _checkOwner?: boolean, _animated = false): void {}
  addDropsItems(_reply: FellItemResp): void {}
  addTraps(_reply: AroundTrap): void {}
  addEyePets(_pet: PetMsg): void {}
  /** The pet's time has ended. */
  updatePickPet(_pet: PetMsg): void {}
  removeThing(_id: string): void {}
  removeThings(_ids: readonly string[]): void {}
  /** The delay in seconds. */
  thingDie(_id: string, _killerId = '', _delay = 0): void {}
  thingReliveResp(_reply: ReliveResp): void {}

  /** Works out the model from what is worn and what the settings hide. */
  updateThingModel(_data: NetData, _notify = true): void {}
  updateHunHuanEffect(_actor: Actor): void {}
  /** An empty id means the player. */
  showMapTitle(_id: string, _title: string): void {}
  doUserTranserform(_id: string, _resId: number): void {}
  updateOtherWing(_reply: Int2StrMsg): void {}
  updateOtherZuoQi(_reply: Int2StrMsg): void {}
  updateOtherFaBao(_reply: Int2StrMsg): void {}
  updateOtherZuJi(_reply: Int2StrMsg): void {}
  handleThingBodyShow(_key: string, _value: unknown): void {}
}
