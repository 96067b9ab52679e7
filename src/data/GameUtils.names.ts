/** Names as players see them, and where their pictures are. */

import { SERVER_DOWN_TYPE } from './const/scenes';
import { DownLoadUtils, IMG_URL_TYPE } from './files/DownLoadUtils';
import { GlobalData } from './player/GlobalData';

/** Widths of a small letter. Servers allow far fewer signs. */
const LONGEST_NAME = 30;
/** Twice as wide as others. */
const WIDE = /[MWmw@%\u1100-\uffff]|[\ud800-\udbff]/;

/** What is drawn of a name that somebody has chosen: neither a banner across the screen nor towers of accents. */
export function clipName(chosen: string): string {
  // It has one line.
  const name = chosen.replace(/[\p{Cc}\u2028\u2029]+/gu, ' ');
  if (name.length * 2 <= LONGEST_NAME && !/\p{M}/u.test(name)) return name;
  const signs = name.slice(0, 10 * LONGEST_NAME).match(/\P{M}\p{M}{0,2}/gu) ?? [];
  let width = 0;
  const end = signs.findIndex((sign) => {
    width += WIDE.test(sign) ? 2 : 1;
    return width > LONGEST_NAME;
  });
  return end < 0 ? signs.join('') : `${signs.slice(0, end).join('')}…`;
}

/**
 * The name to show. Names travel as "prefix.name": players of the own server lose the prefix, others keep the
 * part of it that names their server, as in "s5.name".
 */
export function getRealName(name: string | null | undefined): string {
  return name ? clipName(withoutPrefix(name)) : '';
}

function withoutPrefix(name: string): string {
  const { preName, serverId } = GlobalData.playerData;
  const [prefix, bare] = name.split('.') as [string, string?];
  if (bare === undefined || GlobalData.selfId === '') return name;
  if (prefix === preName) return bare;
  const server = prefix.split('_')[1];
  if (server === undefined) return name;
  return server.replace('s', '') === serverId ? bare : `${server}.${bare}`;
}

const MAP_PREFIX = '高爆゛';

export function getMapNameNoPre(name: string | null | undefined): string {
  if (!name) return '';
  return name.includes(MAP_PREFIX) ? name.split('゛')[1]! : name;
}

const mapTitles: Readonly<Record<number, string>> = { 1: 'sm0002', 2: 'sm0004', 3: 'sm0001', 4: 'sm0003' };

/** Picture of a map title, 1 to 4. */
export const getMapTitleRes = (title: number): string => mapTitles[title] ?? '';

const folders: Readonly<Record<SERVER_DOWN_TYPE, IMG_URL_TYPE>> = {
  [SERVER_DOWN_TYPE.ICON_NAME]: IMG_URL_TYPE.ICON_NAME,
  [SERVER_DOWN_TYPE.KFHUIMG_NAME]: IMG_URL_TYPE.KFHUIMG_NAME,
  [SERVER_DOWN_TYPE.TUJIAN_IMG]: IMG_URL_TYPE.TUJIAN_IMG,
  [SERVER_DOWN_TYPE.BANGHUI_IMG]: IMG_URL_TYPE.BANGHUI_IMG,
  [SERVER_DOWN_TYPE.GUIDE_IMG]: IMG_URL_TYPE.GUIDE_IMG,
};

/** Path of a picture on the content server. */
export const getDownSeverImgUrl = (type: SERVER_DOWN_TYPE, name = '', extension = 'png'): string =>
  DownLoadUtils.getImgUrl(name, extension, folders[type]);
