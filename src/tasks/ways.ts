/** Links of tasks: to what is to be fought or gathered, wherever it lives. */
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { AUTOMOVE_TYPE, ThingType } from '../data/const/ThingConst';
import { GlobalData } from '../data/player/GlobalData';
import type { TargetCmd } from '../data/player/records';
import type { Point } from '../engine';
import { PlayerControl } from '../play/PlayerControl';
import type { ThingBase } from '../world/things/ThingBase';
import { ThingManager } from '../world/things/ThingManager';

const control = () => PlayerControl.getInstance();
const fromMe = ({ x, y }: Point): number => {
  const own = ThingManager.instance.playerThing?.getLogicPos() ?? { x, y };
  return Math.max(Math.abs(own.x - x), Math.abs(own.y - y));
};

function nearest(kind: ThingType, id: string): ThingBase | undefined {
  const things: ThingBase[] = ThingManager.instance.getThingByType(kind);
  const wanted = things.filter((thing) => thing.getData().getString(NET_ATT.net_template_id) === id);
  return wanted.sort((a, b) => fromMe(a.getLogicPos()) - fromMe(b.getLogicPos()))[0];
}

/** To the nearest of its places; on another map to the first. False when there is nowhere to go. */
function walk(
  mapId: string | undefined,
  places: readonly (readonly (string | number)[])[] | null | undefined,
  then: TargetCmd,
): boolean {
  const cells = (places ?? []).map(([x, y]) => ({ x: Number(x), y: Number(y) }));
  if (mapId === GlobalData.playerData.curMapId) cells.sort((a, b) => fromMe(a) - fromMe(b));
  const [cell] = cells;
  if (!mapId || !cell) return false;
  PlayerControl.startAutoMoveToMap(mapId, cell.x, cell.y, AUTOMOVE_TYPE.move_to_pos, then);
  return true;
}

/** Has another look where none is left: that it has gone where it stood does not mean that it is nowhere. */
const LOOKED = 3;

export const taskWays = {
  monster(monsterId: string | number) {
    const id = String(monsterId);
    const row = ConfigManager.getData(DataFileName.MonsterData, id);
    const monster = nearest(ThingType.THING_MONSTER, id);
    if (!monster && walk(row?.mapId, row?.referPoints, { cmd: 'autofight' })) return;
    control().stopAutoMove();
    if (monster) control().doThingClick(monster);
    control().startAutoFight();
  },

  collect(plantId: string | number) {
    const id = String(plantId);
    const plant = nearest(ThingType.THING_COLLECT, id);
    if (plant) {
      control().stopMoveAndFight();
      control().doThingClick(plant);
      return;
    }
    const row = ConfigManager.getData(DataFileName.CollectData, id);
    const isHere = row?.mapId === GlobalData.playerData.curMapId;
    const elsewhere = row?.mapPoints?.filter(
      ([x, y]) => !isHere || fromMe({ x: Number(x), y: Number(y) }) > LOOKED,
    );
    walk(row?.mapId, elsewhere, { cmd: 'collect', pars: id });
  },
};
