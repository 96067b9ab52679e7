/** On the sandbox: what the player does between a press and its answer, or what is told meanwhile, stands. */
import { afterAll, beforeAll, expect, test } from 'vitest';
import type { Sandbox } from '../../sandbox/server';
import { starPiece } from '../../sandbox/tables/EquipsData.forge';
import type { Role } from '../../sandbox/world';
import { play, step } from '../../tests/client';
import { until } from '../../tests/network';
import { quiet } from '../../tests/rough';
import { ItemIndex } from '../data/const/items';
import { equipRow } from '../data/itemRows';
import { GlobalData } from '../data/player/GlobalData';
import { Button, type Node } from '../engine';
import { click, step as pass, settle } from '../engine/headless';
import { GuildManager } from '../guild/GuildManager';
import { ItemManager } from '../items/ItemManager';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { ItemMsg } from '../net/proto/messages';
import { SocialManager } from '../social/SocialManager';
import { DropDown } from '../ui/DropDown';
import { open, part, textsOn } from '../ui/headless';
import { ItemCell } from '../ui/ItemCell';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { Tab } from '../ui/Tab';

let sandbox: Sandbox;
let role: Role;
beforeAll(async () => {
  ({ sandbox, role } = await play('sample'));
  // The cases start from a client that has no answers outstanding.
  await quiet(role);
});
afterAll(() => sandbox.close());

const listIn = (root: Node, name: string) => part(root, name).getComponent(List)!;
/** The cell of an item in the list of that name. */
const cellOf = (root: Node, list: string, id: string) =>
  part(root, list)
    .findBelow(ItemCell)
    .find(({ dataSource }) => dataSource?.id === id)!.node;

/** What is done at once, and what holds when all answers have come. */
const cases: Readonly<Record<string, () => Promise<() => void>>> = {
  'a letter is read though the player has gone on to the next': async () => {
    const { node } = await open('MailDlg');
    await until(() => part(node, 'rightNode').active, step);
    // Two unread letters are needed; with fewer the expected pair cannot come about.
    const letters = SocialManager.mailDataArr.filter(({ status }) => status !== 1).slice(0, 2);
    const list = listIn(node, 'list');
    // The second is chosen in the same breath as the first, so the answer for the first finds
    // another letter selected.
    for (const letter of letters) list.selectedId = SocialManager.mailDataArr.indexOf(letter);
    return () => expect(letters.map(({ status }) => status)).toEqual([1, 1]);
  },

  'both rules for those who want to join are kept': async () => {
    const { node } = await open('GuildApplyListDlg');
    // The box flips between 0 and 1, so 0 must end as 1 and 1 as 0.
    const { auto = 0 } = GuildManager.getGuildInfo();
    click(part(node, 'checkbox'));
    // Follows the click without waiting: neither setting may carry an old value of the other back
    // to the server.
    part(node, 'boxLv').getComponent(DropDown)!.onSelect!(2);
    return () => expect(GuildManager.getGuildInfo()).toMatchObject({ auto: 1 - auto, limitLv: 40 });
  },

  'the guild that is taken in is the one of which the player was asked': async () => {
    const { node } = await open('GuildHeBingShenQingListUI');
    const [first, second] = GlobalData.playerData.family_hebing_apply;
    click(part(listIn(node, 'list_view').getItemByListId(0)!, 'btnAgree'));
    // The order is reversed while the question is still open, so the first row now belongs to the
    // other guild. Whoever goes by the row instead of the guild takes in the wrong one.
    GuildManager.getInstance().setMergeRequests([second!, first!]);
    const question = await open('CommonPop', LayerManager.instance.getDlgInfo('CommonPop')!.openParams);
    pass(0.5);
    click(part(question.node, 'btnOk'));
    return () => expect(GlobalData.playerData.family_hebing_apply).toEqual([second]);
  },

  'a guild has applied though the list of leagues is told anew': async () => {
    NetClient.sendMsg(MsgId.C2S_12, { strValue: 'event;hd_kfshachengbm' });
    NetClient.sendMsg(MsgId.C2S_1555);
    const { node } = await open('KfvkrLianMengDlg');
    const tabs = part(node, 'tabs').getComponent(Tab)!;
    const leagues = listIn(node, 'leagues');
    tabs.selectIndex = 1;
    await until(() => leagues.numItems, step);
    await quiet(role);
    // Going away and back makes the window ask for the list again, and the click comes before that
    // answer.
    tabs.selectIndex = 0;
    tabs.selectIndex = 1;
    // Looked up at each use, since the row may be filled anew when the list arrives.
    const button = () => part(leagues.getItemByListId(0)!, 'btnApply');
    click(button());
    return () => expect(textsOn(button())).toEqual(['已申请']);
  },

  'what is to be cast anew and from what stays chosen though all containers are told anew': async () => {
    const id = starPiece(2, 5);
    role.give(id);
    await quiet(role);
    const { node } = await open('XingXiuDlg', 1);
    click(part(node, 'place5'));
    // Stands for choosing the piece in the bag: the window hears of it by this event.
    EventCenter.instance.emit(EventType.XING_XIU_FANGRU, ItemManager.getItemInfoById(id)!);
    // Both containers are sent whole again, which replaces the items the choice refers to.
    for (const intValue of [ItemIndex.packge, ItemIndex.xingxiuEquip])
      NetClient.sendMsg(MsgId.C2S_310, { intValue });
    return () => expect(part(node, 'victim').activeInTree).toBe(true);
  },

  'the next card to be taken apart stays chosen': async () => {
    const { node } = await open('TuJianDlg', 4);
    click(cellOf(node, 'bag', '351002'));
    click(part(node, 'btnSubmit'));
    // Chosen while the first card is still on its way to the server; that answer must not clear
    // the new choice.
    click(cellOf(node, 'bag', '353001'));
    return () => expect(cellOf(node, 'slots', '353001')).toBeTruthy();
  },

  'the next card to become another one stays chosen': async () => {
    const { node } = await open('TuJianDlg', 2);
    click(cellOf(node, 'bag', '351001'));
    click(part(node, 'btnChoose'));
    click(part(node, 'btnSettle'));
    click(part(node, 'btnSubmit'));
    // The first card has been submitted but not answered, so its answer must leave this one as the
    // source.
    click(cellOf(node, 'bag', '351003'));
    const name = ItemManager.getItemName('351003');
    return () => expect(textsOn(part(node, 'txtSource'))).toEqual([name]);
  },

  'the next piece to be given away stays chosen': async () => {
    const { node } = await open('JuanxianDlg');
    // The pieces are chosen in the bag, a window of its own that opens beside this one.
    await until(() => LayerManager.instance.isOpened('BagDlg'), step);
    const bag = LayerManager.instance.getDialogByName('BagDlg')!.node;
    const [first, second] = ItemManager.getRealItems().filter(({ id }) => equipRow(id)?.donate);
    // The place in the bag serves as the index in its list.
    const choose = ({ currentIndexY }: ItemMsg) => {
      click(part(listIn(bag, 'ScrollView').getItemByListId(currentIndexY)!, 'item'));
      pass(0.4);
    };
    choose(first!);
    click(part(node, 'btnDonate0'));
    choose(second!);
    return () => {
      // The first piece must really be gone, and the score must count the second alone: a piece
      // worth 30 gives '30/1000', not the sum of both.
      expect(ItemManager.getItemInfoByRealId(first!.realId)).toBeNull();
      expect(textsOn(part(node, 'score'))).toEqual([`${equipRow(second!.id)!.donate}/1000`]);
    };
  },

  'the level that the player looks at stays chosen when a gift has come': async () => {
    const { node } = await open('VipDlg', { tab: 0 });
    const claim = part(node, 'getPrizesBtn').getComponent(Button)!;
    // The gift can be claimed only once the button is on; a click before that would test nothing.
    await until(() => claim.isOn, step);
    click(claim.node);
    // The row is chosen before the gift is there, so its arrival must not move the selection.
    click(listIn(node, 'leftList').getItemByListId(5)!);
    return () => expect(listIn(node, 'leftList').selectedId).toBe(5);
  },

  'nobody else is looked at than whoever is chosen': async () => {
    const { node } = await open('RankDlg');
    const list = listIn(node, 'listRank');
    await until(() => list.numItems > 1, step);
    await quiet(role);
    list.selectedId = 1;
    // Pressed right after the selection, before any answer about the chosen player can have come.
    // Opening the window now would show somebody else.
    click(part(node, 'btnLook'));
    return () => expect(LayerManager.instance.isOpened('RoleOtherDlg')).toBe(false);
  },
};

// Each case acts at once and returns its check, which runs only when the answers are in and the
// client has settled.
test.each(Object.entries(cases))('%s', async (_name, begin) => {
  const check = await begin();
  await quiet(role);
  await settle();
  check();
  // All cases share one client, so windows left open would reach into the next case.
  for (const name of LayerManager.instance.dlgList.keys())
    if (name !== 'MainUI') LayerManager.instance.closeDlg(name);
  pass(1);
});
