/** A thousand lines a minute come in several channels, with places and emoticons, while the chat is open. */
import { engine } from '#engine';
import { CHANNEL_TAG } from '#src/data/const/chat';
import { MESSAGE } from '#src/net/frame';
import { encode } from '#src/net/message';
import { NetClient } from '#src/net/NetClient';
import { MsgId } from '#src/net/proto/MsgId';
import { LiaotianRes } from '#src/net/proto/messages';
import { enterGame } from './game';
import { type Figure, median } from './turns';

const LINES = 1000;
/** Frames from line to line. */
const PAUSE = 3.6;
/** By then the log is full. */
const FULL = 500;
const { CURRENT, WORLD, GROUP, GUILD, PRIVATE } = CHANNEL_TAG;
const channels = [WORLD, WORLD, CURRENT, GUILD, GROUP, PRIVATE];
const place =
  '我在<goto>{"type":"pos","pos":["50","46"],"name":"青丘原","id":"1001","tag":"luaclient"}</goto>';
const texts = ['有人一起打镇山石傀吗？三缺一！/07', place, '收紫电佩，价格好说', '/01/02/03', '走吧'];

/** The two frames in which a line comes and is drawn. */
export async function chat(): Promise<Figure> {
  await enterGame();
  const times: number[] = [];
  for (let i = 0, frame = 0; i < LINES; i++) {
    const body = encode(LiaotianRes, {
      type: channels[i % channels.length]!,
      msg: `${texts[i % texts.length]!}${i}`,
      chrId: `line${i}`,
      senderId: `p${i % 40}`,
      senderName: `侠客${i % 40}`,
      senderLv: 60,
      time: i,
    });
    const begin = i < FULL ? 0 : await window.cpuTime();
    NetClient.getInstance().onDealMessage(MsgId.S2C_102, 0, 0, body, MESSAGE);
    for (let k = 0; k < 2; k++) engine.step(1 / 60);
    if (begin) times.push((await window.cpuTime()) - begin);
    for (frame += 2; frame < i * PAUSE; frame++) engine.step(1 / 60);
    if (i % 20 === 0) await new Promise((next) => setTimeout(next));
  }
  return { value: median(times), unit: 'ms', limit: 8 };
}
