/** For tests: a map with its actors. Every picture is there and has one point. */
import { NET_ATT } from '../data/attr/NetAtt';
import { type AttValue, NetData } from '../data/attr/NetData';
import { ThingType } from '../data/const/ThingConst';
import { GlobalData } from '../data/player/GlobalData';
import { Node } from '../engine';
import { startHeadless } from '../engine/headless';
import { SocketManager } from '../net/SocketManager';
import { PoolManager } from '../ui/PoolManager';
import { HeadBase } from './head/HeadBase';
import { AStarPath } from './map/AStarPath';
import { Cell } from './map/grid';
import { MapBgLayer } from './map/MapBgLayer';
import { ThingManager, type ThingOf } from './things/ThingManager';
import './things/kinds';

/** What was told to the server: id, direction, cell and mode of each movement. */
export const told: number[][] = [];

const files = (url: string) =>
  new TextEncoder().encode(url.endsWith('.json') ? '{"scale":1,"frames":{"shadow":[0,0,1,1]}}' : 'picture');

/** A name plate that shows nothing. */
class Plate extends HeadBase {}

/** A map drawn in rows: "#" is blocked, "o" hides who stands there, other signs are free. */
export function startWorld(rows: readonly string[] = Array(40).fill('.'.repeat(40))): ThingManager {
  const canvas = startHeadless({ files });
  MapBgLayer.instance?.dispose();
  ThingManager.destoryInstance();
  GlobalData.startLogin();
  told.length = 0;
  SocketManager.instance.sendBinaryMsg = (id, _mapId, ...step) => told.push([id, ...step]);
  PoolManager.create = () => new Node().addComponent(Plate).node;
  PoolManager.recycle = (plate) => plate?.destroy();
  const layers = ['things', 'heads', 'items'].map((name) => new Node(name));
  for (const layer of layers) layer.parent = canvas;
  ThingManager.instance.attach(layers[0]!, layers[1]!, layers[2]!);
  const states = { '#': Cell.Blocked, o: Cell.Hidden } as Record<string, number>;
  new MapBgLayer().useGrid({
    columns: rows[0]!.length,
    rows: rows.length,
    cells: Uint16Array.from([...rows.join('')].map((sign) => states[sign] ?? 0)),
    pkAreas: new Set(),
  });
  AStarPath.instance.resetMap();
  return ThingManager.instance;
}

let lastId = 0;

/** Speed 1, facing down, unless the attributes say otherwise. */
export function put<Kind extends ThingType>(
  type: Kind,
  x: number,
  y: number,
  attributes: Partial<Record<number, AttValue>> = {},
): ThingOf<Kind> {
  const data = new NetData();
  const id = `${type}-${++lastId}`;
  const own = { [NET_ATT.net_id]: id, [NET_ATT.net_type]: type, [NET_ATT.net_x]: x, [NET_ATT.net_y]: y };
  for (const [key, value] of Object.entries({
    [NET_ATT.net_speed]: 1,
    [NET_ATT.net_hp]: 1,
    ...own,
    ...attributes,
  }))
    data.setValue<number>(Number(key), value!);
  return ThingManager.instance.addThing(id, data) as ThingOf<Kind>;
}

export const putPlayer = (x: number, y: number) => put(ThingType.THING_SELF, x, y);

/** Lets the actors play for so many milliseconds, in frames of 20. */
export function play(ms: number): void {
  for (let left = ms; left > 0; left -= 20) ThingManager.instance.onFrame(Math.min(left, 20) / 1000);
}
