/** The swjoy portal's page for phone numbers: it wants to know who comes, signed. */
import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { edition } from '../platform/edition';
import { PlatformManager } from '../platform/PlatformManager';
import { pageOf, withQuery } from './pages';

const CARD = 1;

/**
 * The signature covers the raw values in this fixed order, before withQuery encodes them for the
 * address. It is made over gameId, while the address carries cardGameId under that name. Both use
 * the one time read here, so they cannot differ.
 */
export function phoneCardPage(): string {
  const { accountId: guid, platformSvrId: serverIdx } = PlatformManager;
  const { gameId, cardGameId, signKey } = edition.phoneCard;
  const time = SvrTimeUtils.svrCurTime;
  const signed = [CARD, gameId, guid, serverIdx, time, signKey].join('|');
  const sign = bytesToHex(md5(utf8ToBytes(signed)));
  return withQuery(pageOf('phone'), { cardType: CARD, gameId: cardGameId, guid, serverIdx, time, sign });
}
