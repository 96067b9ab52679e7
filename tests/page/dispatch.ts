/** Players who come into view, from the frame to the listener, against the bare decoding of protobufjs. */
import protobuf from 'protobufjs';
import { MESSAGE } from '#src/net/frame';
import { encode, type Plain } from '#src/net/message';
import { NetClient } from '#src/net/NetClient';
import { netFun } from '#src/net/netFun';
import { AroundPlayer, type PlayerMsg } from '#src/net/proto/messages';
import source from '../../proto/game.proto?raw';
import { type Figure, quickest } from './turns';

const PLAYERS = 50;
const ID = 23;
const ROUNDS = 3000;

export async function dispatch(): Promise<Figure> {
  // Encoded before the clock runs. Body k holds the players from 50k on, so body 1 has 50 to 99
  // and no two bodies are alike.
  const bodies = Array.from({ length: 20 }, (_, k) =>
    encode(AroundPlayer, { playerList: Array.from({ length: PLAYERS }, (_, i) => player(i + k * PLAYERS)) }),
  );
  const bare = protobuf.parse(source, { keepCase: true }).root.lookupType('gamepb.AroundPlayer');
  const client = NetClient.getInstance();
  const before = netFun.get(ID);
  let seen = 0;
  netFun.set(ID, (_code, { playerList }: AroundPlayer) => (seen += playerList.length));

  const times: [number[], number[]] = [[], []];
  for (let i = 0; i < ROUNDS * 2; i++) {
    // Runs 0, 1, 1, 0, 0, 1, 1, 0: each pair of turns has both sides, and the one that begins
    // changes from pair to pair. `i >> 1` gives both the same body.
    const side = (i + (i >> 1)) & 1;
    const body = bodies[(i >> 1) % bodies.length]!;
    const begin = performance.now();
    // The clock of a browser is coarse.
    for (let k = 0; k < 10; k++) {
      if (side) bare.decode(body);
      else client.onDealMessage(ID, 0, 0, body, MESSAGE);
    }
    times[side]!.push(performance.now() - begin);
  }
  if (before) netFun.set(ID, before);
  else netFun.delete(ID);
  // Only our side counts: 3000 turns of 10 frames with 50 players make 1,500,000. A frame lost or
  // delivered after the loop would make our time too good, so it ends the bench.
  if (seen !== ROUNDS * 10 * PLAYERS) throw new Error(`${seen} players were seen`);
  // The first 300 turns of each side are warming up and are dropped; the quicker 1350 of the other
  // 2700 are summed.
  const [ours, plain] = times.map((list) => quickest(list.slice(ROUNDS / 10)));
  return { value: ours! / plain!, unit: 'x', limit: 1.3 };
}

function player(i: number): Plain<PlayerMsg> {
  return {
    id: 100_000 + i,
    name: `s1.凌霄${i}`,
    serverId: 1,
    pid: 'mmo',
    vocation: i % 3,
    sex: i % 2,
    lv: 300 + (i % 90),
    curX: 40 + (i % 20),
    curY: 60 - (i % 30),
    curHp: 2e9 + i,
    maxHp: 3e9,
    curMp: 1e6,
    maxMp: 1e6,
    moveSpeed: 100,
    bpId: i % 7,
    bpName: '九州盟',
    curYiFu: 110_101,
    curWuQi: 110_102,
    chibangHuanhuaLv: 3,
    zuoQiHuanHuaLv: 2,
    titleList: [{ strValue: 'title1', intValue: 1, intValue2: 0 }],
    buffers: [{ uuid: i, templateId: 4001, layer: 1, lastTime: 5000 }],
  };
}
