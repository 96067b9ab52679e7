/*
 * Brings the card dialog into the states that are to be pictured, each act working on the stage it
 * is given. Some only open a page by its number, while others go on to operate the view or change
 * the player's data for a moment.
 */
import { GlobalData } from '../data/player/GlobalData';
import type { Act } from '../tools/shots';
import { List } from '../ui/List';
import { heldCards } from './choice';
import type { TuJianZhuanHuaView } from './TuJianZhuanHuaView';

export default null;
export const refining: Act = (stage) => stage.open('TuJianDlg', 1);
/** With a card, while its target is chosen, and before it is paid. */
export const conversion: Act = async (stage) => {
  const dialog = await stage.open('TuJianDlg', 2);
  const view = dialog._subViewMap.get('TuJianZhuanHuaView')!.uiPane as TuJianZhuanHuaView;
  view.refresh();
  // Needs at least one held card in the player's data.
  view.choose(heldCards()[0]!);
  view.onChoose();
  await stage.wait(1);
  await stage.rest();
  return view;
};
export const payment: Act = async (stage) => {
  // Runs the whole conversion act first, then closes its box of targets.
  const view = (await conversion(stage)) as TuJianZhuanHuaView;
  view.onCloseBox();
  await stage.wait(1);
};
export const strength: Act = (stage) => stage.open('TuJianDlg', 3);
export const decomposition: Act = (stage) => stage.open('TuJianDlg', 4);
/** Before the skill is learned. */
export const gate: Act = async (stage) => {
  const { skillInfo } = GlobalData.playerData;
  const skill = skillInfo.get('15001')!;
  // Taken away only while the dialog opens, and put back below for whatever follows.
  skillInfo.set('15001', null);
  await stage.open('TuJianDlg');
  skillInfo.set('15001', skill);
};
/** A page of the higher cards. */
export const bosses: Act = async (stage) => {
  const dialog = await stage.open('TuJianDlg');
  await stage.wait(1);
  dialog.node.findBelow(List).find(({ node }) => node.name === 'ranks')!.selectedId = 3;
  await stage.wait(1);
};
