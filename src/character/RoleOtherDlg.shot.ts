import { GlobalData } from '../data/player/GlobalData';
import { NetClient } from '../net/NetClient';
import type { Act } from '../tools/shots';

/** The player as others see him. */
export default (async ({ open }) => {
  const { serverId, id } = GlobalData.playerData;
  const player = await new Promise((resolve) =>
    NetClient.ask(11, { strValue: serverId, strValue2: id }, resolve),
  );
  await open('RoleOtherDlg', player);
}) satisfies Act;
