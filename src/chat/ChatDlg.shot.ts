/*
 * Fills the chat with sample lines of several channels, including an item, a place and emoticons,
 * and then opens the window for a picture.
 */
import { CHANNEL_TAG } from '../data/const/chat';
import { GlobalData } from '../data/player/GlobalData';
import type { Act } from '../tools/shots';
import { type ChatLine, ChatManager } from './ChatManager';
import { itemTag, placeTag } from './markup';

const { CURRENT, WORLD, GROUP, GUILD, PRIVATE } = CHANNEL_TAG;

/**
 * A line from somebody else, with the server put before the name: '听雨' becomes 's1.听雨'. Lines of
 * the player himself are written out below with his own id.
 */
const says = (type: number, senderName: string, msg: string): ChatLine => ({
  type,
  msg,
  chrId: '7',
  senderId: '7',
  senderName: `s1.${senderName}`,
  senderSvr: '1',
});

/** One line of each kind. */
const talk: Act = async ({ open }) => {
  const { id, origanlName } = GlobalData.playerData;
  const place = { type: 'pos', pos: ['70', '34'], name: '青丘原', id: '1001', tag: 'luaclient' } as const;
  const lines: ChatLine[] = [
    { text: '攻城战将于20:00开启，请各帮会做好准备！' },
    says(WORLD, '云中鹤', '九重塔三缺一，来个道士/13'),
    says(GUILD, '苏小满', '晚上首领集合别迟到/02/11'),
    says(WORLD, '铁衣', itemTag('E4001', '7', '1')),
    says(CURRENT, '听雨', placeTag(place)),
    { type: WORLD, msg: '我来！等我整理一下背包，马上就到', senderId: id, senderName: origanlName },
    says(GROUP, '白芷', '我跟着你们'),
    { ...says(PRIVATE, '听雨', '改日一起喝酒/48'), targetId: id, targetName: origanlName },
    { type: PRIVATE, msg: '好呀/38', senderId: id, targetId: '7', targetName: 's1.听雨' },
  ];
  // Added before the window opens, so it has them from the start.
  for (const line of lines) ChatManager.addChatMsg(line);
  await open('ChatDlg');
};
export default talk;
