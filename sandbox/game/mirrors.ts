/** Whoever enters the floor of mirrors finds himself there: his job, his stature, his weapon. */
import { row } from '../tables';
import { monsterOf } from '../world/Boss';
import { witness } from '../world/deeds';

const HALL = '6052';
const PLACE = { x: 22, y: 20 };
/** Of `MonsterData`: a man and a woman for each job. */
const FIRST = 2161;

witness((role, deed, mapId) => {
  if (deed !== 'enter' || mapId !== HALL) return;
  const { vocation, sex } = role.main;
  const image = row('MonsterData', String(FIRST + 2 * vocation + (sex === 1 ? 0 : 1)))!;
  const waits = [...role.map.actors.values()].some((actor) => 'row' in actor && actor.row === image);
  if (!waits) role.map.add(monsterOf(image, PLACE), PLACE);
});
