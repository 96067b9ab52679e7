/*
 * Opens the dialog for other players with the player's own character in it.
 */
import { GlobalData } from '../data/player/GlobalData';
import { sceneName } from '../engine';
import { create } from '../net/message';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { ViewPlayer } from '../net/proto/messages';
import type { Act } from '../tools/shots';

/** The player as others see him; only a server knows all of him. */
export default (async ({ open }) => {
  const { serverId, id, origanlName: name } = GlobalData.playerData;
  const ask = () =>
    new Promise<ViewPlayer>((resolve) =>
      NetClient.ask(MsgId.C2S_11, { strValue: serverId, strValue2: id }, resolve),
    );
  // In the main scene the server is asked for the full record and the shot waits for its reply. In
  // other scenes a message with just the name stands in, which is enough for the dialog to stay
  // open.
  const player = sceneName() === 'main' ? await ask() : create(ViewPlayer, { playerMsg: { name } });
  await open('RoleOtherDlg', player);
}) satisfies Act;
