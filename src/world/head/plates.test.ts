/*
 * Checks name plates over actors: the colours of names, which titles and bars show, and what a
 * plate keeps or drops on its way through the pool. Colours are mostly tested on `nameColors`
 * alone, with the player's own data and map swapped in for each row. The other tests build a real
 * plate from its prefab with `plateOf`, change data, settings or time, and read the child nodes.
 * They rely on the fresh stage, login, settings and title table laid down before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { tables } from '../../../tests/tables';
import { NET_ATT as A } from '../../data/attr/NetAtt';
import { type AttValue, NetData } from '../../data/attr/NetData';
import { COLOR_CONST } from '../../data/const/colours';
import { ATTACK_MODE, PK_RELATION } from '../../data/const/combat';
import { TextureCache } from '../../data/files/TextureCache';
import { GlobalData } from '../../data/player/GlobalData';
import { assets, instantiate, Label, type Node, Prefab, Sprite } from '../../engine';
import { settle, startHeadless, step } from '../../engine/headless';
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import { rooms } from '../../kit/rooms';
import { SvrTimeUtils } from '../../kit/SvrTimeUtils';
import { NetClient } from '../../net/NetClient';
import { SetManager } from '../../settings/SetManager';
import '../../prefabs';
import { ThingType } from '../../data/const/ThingConst';
import { HeadBase } from './HeadBase';
import { nameColors } from './nameColors';

const { DEFAULT1, BLUE, RED, ENEMY, FRIEND, ORGANGE, PK_RED1, PK_RED2, PK_RED3 } = COLOR_CONST;
const { THING_SELF, THING_USER, THING_MONSTER } = ThingType;

type Attributes = Record<number, AttValue>;

function record(attributes: Attributes): NetData {
  const data = new NetData();
  for (const [id, value] of Object.entries(attributes)) data.setValue<number>(Number(id), value);
  return data;
}

let canvas: Node;
beforeEach(() => {
  vi.restoreAllMocks();
  canvas = startHeadless({ files: () => new Uint8Array(24) });
  GlobalData.startLogin();
  SetManager.userConfig.clear();
  tables({
    TitleData: `
      id     | resId  | imgUrl
      string | number | string
      1      | 500
      2      | 501
      3      |        | title/3`,
  });
});

/** A plate as it comes from its pool. */
async function plateOf(kind: string, attributes: Attributes): Promise<HeadBase> {
  const node = instantiate(await assets.want(`prefab/head/${kind}`, Prefab));
  node.parent = canvas;
  const plate = node.getComponent(HeadBase)!;
  // A new instance goes through the same clearing as a used one, so the tests start from the state
  // in which the pool hands plates out.
  plate.unuse();
  plate.dataSource = record(attributes);
  return plate;
}

/** The game's clock goes with the frames. */
function wait(seconds: number): void {
  // The clock is brought up to date only after the time has passed, and one more step then gives
  // the plates a frame in which they meet the new time.
  step(seconds);
  SvrTimeUtils.onFrame(0);
  step();
}

interface Place {
  map?: string;
  kuafu?: boolean;
  mode?: number;
  own?: Attributes;
}
const FRIENDLY = { [A.net_pk_relation]: PK_RELATION.FRIEND };
const HOSTILE = { [A.net_pk_relation]: PK_RELATION.ENEMY };
const OURS = { [A.net_guild_id]: 'ours' };
const alliances: Place = {
  map: '1001',
  kuafu: true,
  mode: ATTACK_MODE.LIANMENG,
  own: { [A.attr_kf_lm_id]: 'a' },
};

// The last two columns are the colours of the name and of the guild, which can differ: a hostile
// guild mate between servers has ENEMY over BLUE. Several rows fix which rule wins. A
// `net_pkvalue` of 31 alone gives PK_RED2, but with a guild at war both colours are ENEMY. The
// values 30 and 31 sit on either side of a limit.
test.each<[who: string, attributes: Attributes, place: Place, name: string, guild: string]>([
  ['an innocent', {}, {}, DEFAULT1, DEFAULT1],
  ['who struck first', { [A.net_pkvalue]: 30 }, {}, PK_RED1, DEFAULT1],
  ['a killer', { [A.net_pkvalue]: 31 }, {}, PK_RED2, DEFAULT1],
  ['a butcher', { [A.net_pkvalue]: 100 }, {}, PK_RED3, DEFAULT1],
  ['a marked butcher', { [A.net_pkvalue]: 100, [A.net_chengming]: 1 }, {}, ORGANGE, DEFAULT1],
  ['a guild at war with ours', { [A.net_guild_id]: 'foes', [A.net_pkvalue]: 31 }, {}, ENEMY, ENEMY],
  ['the own group', { [A.net_group]: 'blue' }, { own: { [A.net_group]: 'blue' } }, FRIEND, FRIEND],
  ['another group', { [A.net_group]: 'red', [A.net_guild_id]: 'foes' }, {}, ENEMY, ENEMY],
  ['a group that is none', { [A.net_group]: 'P' }, {}, DEFAULT1, DEFAULT1],
  ['the own guild in a siege', OURS, { map: '6081', own: OURS }, BLUE, BLUE],
  ['no guild in a siege', { [A.net_group]: 'red' }, { map: '6081', own: OURS }, RED, RED],
  [
    'a hostile guild mate between servers',
    { ...OURS, ...HOSTILE },
    { map: '6021', kuafu: true, own: OURS },
    ENEMY,
    BLUE,
  ],
  [
    'a friend between servers',
    { ...FRIENDLY, [A.net_pkvalue]: 99 },
    { map: '1001', kuafu: true },
    BLUE,
    BLUE,
  ],
  ['the player between servers', { [A.net_type]: THING_SELF }, { map: '6071', kuafu: true }, BLUE, DEFAULT1],
  ['an ally', { ...HOSTILE, [A.attr_kf_lm_id]: 'a' }, alliances, BLUE, BLUE],
  ['another alliance', { ...FRIENDLY, [A.attr_kf_lm_id]: 'b' }, alliances, RED, RED],
])(
  '%s has the right colours',
  (_who, attributes, { map = '1001', kuafu = false, mode = 0, own = {} }, ...colors) => {
    vi.spyOn(NetClient, 'isKuaFu').mockReturnValue(kuafu);
    vi.spyOn(rooms.social, 'getPkGuilds').mockReturnValue(['foes']);
    Object.assign(GlobalData.playerData, { curMapId: map, attackMode: mode, netData: record(own) });
    // The row's attributes are spread last, so a row may replace THING_USER, as the one for the
    // player himself does.
    expect(nameColors(record({ [A.net_type]: THING_USER, ...attributes }))).toEqual(colors);
  },
);

test('names change their colours when the player gets a side', async () => {
  const { node } = await plateOf('HeadPlayer', {
    ...HOSTILE,
    [A.net_group]: 'red',
    [A.net_type]: THING_USER,
  });
  const name = node.getChild('txtName', Label)!;
  // The plate was built while the player had no group. The new group must be stored before the
  // event, because the colour is worked out from it; sharing a group then outweighs the hostile
  // relation.
  GlobalData.playerData.netData.setValue(A.net_group, 'red');
  EventCenter.instance.emit(EventType.PK_RELATION_CHANGE);
  expect(name.color).toBe(FRIEND);
});

// Each position in the list of ids belongs to one node, so ",2" leaves `title0` empty and does not
// move title 2 forward. The setting hides the titles of others but not the player's own, while
// `map_show_title` 0 hides even those. A title from `net_map_title` passes both and takes the
// first place.
test.each<[titles: Attributes, hidden: number, shown: boolean[]]>([
  [{ [A.net_title]: '1,2' }, 0, [true, true]],
  [{ [A.net_title]: ',2' }, 0, [false, true]],
  [{ [A.net_title]: '1,2' }, 1, [false, false]],
  [{ [A.net_title]: '1,2', [A.net_type]: THING_SELF }, 1, [true, true]],
  [{ [A.net_title]: '1,2', [A.net_type]: THING_SELF, [A.map_show_title]: 0 }, 0, [false, false]],
  [{ [A.net_title]: '1,2', [A.net_map_title]: '2', [A.map_show_title]: 0 }, 1, [true, false]],
])('of the titles %j with the setting at %i there are %j', async (titles, hidden, shown) => {
  const { node } = await plateOf('HeadPlayer', { [A.net_type]: THING_USER, ...titles });
  SetManager.setConfig('shieldTitle', hidden);
  expect(['title0', 'title1'].map((name) => node.getChild(name)!.active)).toEqual(shown);
});

test('a title plays on while something else about its plate changes', async () => {
  tables({ FengHaoData: 'id | res\nstring | number\n1 | 500' });
  const { node } = await plateOf('HeadPlayer', { [A.net_type]: THING_USER, [A.net_fenghao_lv]: 1 });
  // Looked up anew each time: comparing the nodes shows whether the effect was kept or rebuilt,
  // and a rebuilt one would start from its beginning.
  const effect = () => node.getChild('fengHaoNode/effect');
  const playing = effect();
  expect(playing).not.toBeNull();
  SetManager.setConfig('showHpBar', 0);
  expect(effect()).toBe(playing);
  SetManager.setConfig('shieldFenghao', 1);
  expect(effect()).toBeNull();
});

test('a plate from the pool shows nothing of who had it before', async () => {
  const plate = await plateOf('HeadPlayer', {
    [A.net_type]: THING_SELF,
    [A.net_title]: '3,1',
    [A.net_guild_name]: '凌霄阁',
    [A.attr_sixtower_kill]: '2,3',
    [A.attr_yinshen]: 1,
  });
  const parts = () => plate.node.children.filter((part) => part.active).map((part) => part.name);
  const bare = ['txtName', 'txtHp', 'barHp'];
  // Title 3 is a picture that has to load, so `title0` is missing here, while title 1 in the
  // second place already shows.
  expect(parts()).toEqual(['title1', 'titleKillNode', 'txtGuildName', ...bare]);
  // The picture is still on its way.
  plate.unuse();
  // Settling lets the picture asked for by the first owner arrive, and it must not turn up on the
  // second. The tags in the name have to stay plain text.
  plate.dataSource = record({ [A.net_type]: THING_USER, [A.net_name]: '<b>铁衣</b>' });
  await settle();
  expect([parts(), plate.node.opacity]).toEqual([bare, 255]);
  expect(plate.node.getChild('txtName', Label)!.string).toBe('<b>铁衣</b>');

  plate.unuse();
  plate.dataSource = record({ [A.net_type]: THING_USER, [A.net_title]: '3' });
  await settle();
  const picture = TextureCache.getInstance().getTexture2d('images/title/3')!;
  // One reference belongs to the plate and goes when its node is destroyed. Had the request cut
  // off by the first `unuse` kept one as well, the count would be 3.
  expect([plate.node.getChild('title0', Sprite)!.frame?.texture, picture.refCount]).toEqual([picture, 2]);
  plate.node.destroy();
  step();
  expect(picture.refCount).toBe(1);
});

test('the life of a monster is seen while it is chosen or hurt', async () => {
  const plate = await plateOf('HeadMonster', {
    [A.net_type]: THING_MONSTER,
    [A.net_hp]: 9,
    [A.net_maxhp]: 9,
  });
  const isSeen = () => plate.node.getChild('barHp')!.active;
  expect(isSeen()).toBe(false);
  plate.doSelected(true);
  wait(11);
  expect(isSeen()).toBe(true);
  plate.doSelected(false);
  wait(9);
  // The value is still 9, so being told about the life is enough to show the bar. It is seen 9
  // seconds later, 18 after the choice ended, and gone after 11: each report starts the time
  // again.
  plate.updateAttValue(A.net_hp);
  wait(9);
  expect(isSeen()).toBe(true);
  wait(2);
  expect(isSeen()).toBe(false);
});

test('a monster counts down in its name, whatever else is told about it, until its plate goes back', async () => {
  const passing = { [A.net_type]: THING_MONSTER, [A.net_name]: '剩余%s', [A.net_disapear_time]: 60_000 };
  const plate = await plateOf('HeadMonster', passing);
  const name = plate.node.getChild('txtName', Label)!;
  wait(20);
  plate.updateAttValue(A.net_guild_name);
  wait(10);
  // The end lies at 60,000 milliseconds and 30 seconds have passed, which leaves 00:00:30. The
  // update in between must neither bring back the bare "%s" nor stop the count.
  expect([name.string, name.color]).toEqual(['剩余00:00:30', RED]);
  plate.unuse();
  plate.dataSource = record({ [A.net_type]: THING_MONSTER, [A.net_name]: '灯笼小妖' });
  // This goes past the 60 seconds of the first monster, so a countdown that outlived `unuse` would
  // have overwritten the new name or its colour.
  wait(40);
  expect([name.string, name.color]).toEqual(['灯笼小妖', DEFAULT1]);
});
