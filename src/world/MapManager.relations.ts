/** Friend and foe among the actors, and the area in which the player stands. */

import type { NetData } from '../data/attr/NetData';
import type { RowOf } from '../data/config/rows';
import { PK_RELATION } from '../data/const/combat';
import { Singleton } from '../kit/Singleton';
import { ThingType } from './ThingConst';
import type { ThingBase } from './things/ThingBase';

export abstract class MapRelations extends Singleton {
  mCurMapId = '';
  /** 0 before the first, -1 after a map change. */
  mCruAreaId = 0;
  /** Nobody can be attacked by players in the present area. */
  areaIsSafe = true;

  getPkRelation(_data: NetData): PK_RELATION {
    return PK_RELATION.NEUTRAL;
  }
  getMonsterRelation(_data: NetData): PK_RELATION {
    return PK_RELATION.ENEMY;
  }
  updatePkRelation(_data: NetData, _raiseEvents = true): void {}
  updateAroundPKRelation(): void {}
  getNearEnemy(_kind: ThingType = ThingType.THING_MONSTER): ThingBase | null {
    return null;
  }
  onAreaChange(_areaId: number, _pk: boolean): void {}
  doAreaEvent(_row: RowOf<'MapAreaEventsData'>, _entering: boolean): void {}
}
