/**
 * The main line, and what happens beside it, in voices: who takes a task says a word to its end and gives the next one.
 * In texts "#" is the progress. `way` leads to the goal: to the monster or the plant when it is empty. Where it leads only
 * to somebody, the deed is the player's own, and `asks` is what he hears there.
 */
import { TASK_TYPE } from '#src/data/const/tasks';
import type { TableProgram } from '../tables';
import levels from './PlayerLvData';

/**
 * The pairing is by position, so the two lists must keep the same order. These numbers land in
 * `relayNpcId` through `by`. The `way` strings spell the same ids out as text ('npc,1001007' is
 * LAOQIN), so a changed number has to be changed there as well.
 */
const [XIANWENG, ACHE, ZHANGGUI, XINGLIN, TIEWUXIN, GUANSHI, LAOQIN, YUEHENG, XUANZHEN] = [
  1001001, 1001002, 1001003, 1001004, 1001005, 1001006, 1001007, 1001008, 1001009,
];

/**
 * `rowOf` takes the head as `finishCondition` and passes the tail on as its parameters. The order
 * of the tail is therefore part of the contract with each condition, and the helpers below exist
 * to keep it.
 */
type Goal = readonly [condition: string, ...pars: (string | number)[]];
/**
 * `rowOf` compares against this condition name to move the text from `desc` to `completeDesc`, so
 * the name stands in both places and must change in both.
 */
const talk: Goal = ['f_Talk', 1];
/**
 * The id comes first, then the count: `kill('2001', 5)` gives ['killMons', '2001', 5], and without
 * a count one is enough. The VIP tasks write the same order by hand.
 */
const kill = (id: string, count = 1): Goal => ['killMons', id, count];
/**
 * The id goes in twice, around the count and a zero: `gather('4001', 3)` gives the parameters
 * '4001', 3, 0, '4001'. Both places must name the same plant, which is why callers pass it once.
 */
const gather = (id: string, count: number): Goal => ['f_CollectItem', id, count, 0, id];
/**
 * The map fills both parameters: `enter('1002')` gives '1002', '1002'.
 */
const enter = (map: string): Goal => ['f_IntoMap', map, map];
/** One of these: out of the bag, or on the page that it is for. */
const use = (...ids: string[]): Goal => ['f_UseItem', 1, ...ids];
/** One of these monsters. */
const strike = (...ids: string[]): Goal => ['killMonsterSubType', 1, ...ids];

/**
 * What main tasks and branches have in common, and what `rowOf` needs. Neither kind carries an id
 * here: it follows from the place in the list.
 */
interface Task {
  /**
   * Need not be unique: two branches share one name, and tasks are told apart by id.
   */
  readonly name: string;
  /**
   * One of the ids above. It becomes `relayNpcId`, the one to go and see when the deed is done.
   */
  readonly by: number;
  /**
   * Best built with the helpers above; rarer conditions such as `checkPutOnEquip` are written out
   * in the list.
   */
  readonly goal: Goal;
  /** Under way; for a talk all the way. */
  readonly text: string;
  /**
   * Goes to `other2`. It is required, so a task with nothing to say has to give an empty string,
   * as the last of MAIN does.
   */
  readonly says: string;
  /** As tables list items; ids by job stand with "#" between them. */
  readonly gives?: string;
  /**
   * Leaving it out means different things: a main task then gets a share worked out from the
   * levels, a branch gets none at all. A zero is a real value and means no experience for both.
   */
  readonly exp?: number;
  /**
   * Copied unchanged to `docmd`. It is a command with its arguments between commas, either 'open'
   * with a dialog or 'npc' with an id from the list at the top.
   */
  readonly way?: string;
  /**
   * Goes to `other`, and is an empty string there when left out. The tasks that have it lead to
   * somebody with an 'npc' way.
   */
  readonly asks?: string;
  /** What the foe has to tell whoever strikes it down. */
  readonly tells?: string;
  /** It ends on a map that the player leaves when he likes. */
  readonly stays?: true;
  /** A riddle: nobody leads the way. */
  readonly isRiddle?: true;
}
/**
 * The place in MAIN gives the id and also the next task, whose `lv` ends the stretch that the
 * experience is reckoned over. Levels must therefore not fall from one entry to the next, and the
 * last entry has to name its `exp`, since nothing follows it.
 */
interface MainTask extends Task {
  /** On which it begins. Where no experience is named, it brings a third of what is missing to the next one's. */
  readonly lv: number;
}

/**
 * `after` holds a finished id, of the main line ('TZ004') or of another branch ('TB004'). Several
 * branches may wait for the same one: two name 'TZ009', and `branchesOf` returns both. As ids come
 * from places, an entry put in the middle of either list shifts the ids behind it, and each
 * `after` that names one of those has to move along.
 */
interface Branch extends Task {
  /** It comes once this one is done. */
  readonly after: string;
}

/**
 * One id for each of three jobs, joined to a single reward: `weapon(2)` is 'E2001#E2002#E2003'.
 * The caller adds the amount once for the whole group, as in ',1', and the "#" is what makes
 * `rewardsOf` treat it as a reward by job.
 */
const weapon = (set: number) => [1, 2, 3].map((job) => `E${set}00${job}`).join('#');
/**
 * The prefix makes full item ids, so '1001' becomes '351001'. Using one of the nine fulfils the
 * task that lists them, and 351001 is among the rewards of the task just before it.
 */
const LAMP_CARDS = ['1001', '1002', '1003', '1004', '1005', '1006', '3001', '3002', '3003'].map((id) => `35${id}`);

// biome-ignore format: a table
export const MAIN: readonly MainTask[] = [
  { lv: 1, exp: 150, name: '初入青丘', by: XIANWENG, goal: talk, text: '拜见%s', gives: '310001,1',
    says: '青丘有三宝：酒、狐狸、旧事。咳，没有旧事。少侠，先去管管那些灯笼。' },
  { lv: 2, exp: 1100, name: '灯笼作祟', by: XIANWENG, goal: kill('2001', 5), text: '敲醒%s#', gives: `${weapon(2)},1;280001,500`,
    says: '灯笼肚里有字条？“很快就回”……咳，是酒楼催账的。给我收着。' },
  { lv: 4, exp: 800, name: '青岚出鞘', by: ACHE, goal: ['checkPutOnEquip', 1, 5], text: '装备青岚武器#', way: 'open,BagDlg', gives: 'E2011,1',
    says: '拿反了！……骗你的。我叫阿澈，在这儿等人，顺便给人带路。' },
  { lv: 5, exp: 300, name: '灵狐识药', by: ACHE, goal: gather('4001', 3), text: '采集%s#', gives: '221501,1;280001,500',
    says: '灵芝给仙翁，治咳嗽。说来也怪，他只在撒谎的时候咳。' },
  { lv: 6, exp: 800, name: '服丹悟道', by: XIANWENG, goal: use('221501'), text: '服用经验丹#', way: 'open,BagDlg', gives: '270101#270201#270301,1',
    says: '苦不苦？阿澈小时候不肯吃药，非要我念她娘的信……咳，念菜谱。' },
  { lv: 6, exp: 2000, name: '仙翁授业', by: XIANWENG, goal: ['f_LearnSkill', 1, 4], text: '研读技能书#', way: 'open,BagDlg', gives: 'E2021,1;E2091,1',
    says: '一遍就会？我当年学了三年。这句是真的，你听，没咳。' },
  { lv: 7, exp: 6000, name: '焰起青丘', by: XIANWENG, goal: kill('2002', 6), text: '拦住%s#', gives: 'E2061,1;E2031,1',
    says: '那些狐狸不放火，只追灯。追了这么多年，也没人忍心叫它们别追了。' },
  { lv: 10, exp: 8000, name: '竹林异响', by: ACHE, goal: kill('2003', 4), text: '教训%s#', gives: '220501,3;280001,2000',
    says: '竹子夜里学人说话，翻来覆去就一句“别等了”。我偏等。' },
  { lv: 12, exp: 9000, name: '远赴雾川', by: LAOQIN, goal: enter('1002'), text: '前往%s', way: 'npc,1001007', gives: 'E2041,1',
    says: '雾川的雾会偷东西，先偷伞，再偷钥匙，最后偷名字。我叫……老秦，对吧？' },
  { lv: 13, exp: 15_000, name: '杏林问诊', by: XINGLIN, goal: talk, text: '请%s把脉', gives: '210002,20;310011,1',
    says: '你没病，是这座城病了，见了熟人都想不起名字。三味药，你挑一味防身。' },
  { lv: 15, exp: 27_000, name: '重燃炉火', by: TIEWUXIN, goal: talk, text: '看看%s的炉子', gives: `${weapon(5)},1;E5011,1`,
    says: '炉子灭了三天，你一进门它就着了。你身上沾的是谁的火？……拿上家伙，走！' },
  { lv: 19, exp: 6000, name: '镇妖谷口', by: YUEHENG, goal: enter('1003'), text: '前往%s', way: 'npc,1001008', gives: 'E5021,1;251403,10;251601,5',
    says: '谷里镇着九尾天狐。最里头那扇门，别碰。……青丘那丫头，今天吃饭没有？' },
  { lv: 20, exp: 12_000, name: '谷中狼嚎', by: YUEHENG, goal: kill('2004', 4), text: '打退%s#', gives: 'E5061,1',
    says: '看见没有，狼都背对着门。它们不防里头，防外头。跟我一样。' },
  { lv: 21, exp: 16_000, name: '蝠影幽幽', by: YUEHENG, goal: kill('2104', 4), text: '赶走%s#', gives: '210004,5',
    says: '门缝里有风，会学熟人喊你。别应。……那丫头，还爱吃糖葫芦吗？' },
  { lv: 22, exp: 25_000, name: '赤瞳虎王', by: YUEHENG, goal: kill('2103'), text: '挑战%s#', gives: '310002,1;310014,1',
    says: '它留了手，你也留了手。让它回去吧，它守门二十九年，比我少一年。' },
  { lv: 23, exp: 20_000, name: '青丘之名', by: XIANWENG, goal: talk, text: '回青丘见%s', gives: '290001,1;290101,1;243003,5;280101,200',
    says: '你的名字，我写进青丘名册了。上面划掉的那行？别问。尤其别去问铁无心。' },

  { lv: 24, name: '一把旧锁', by: TIEWUXIN, goal: use('243003'), text: '强化一次装备#', way: 'open,ZhuzaoDlg,0', gives: '251403,2',
    says: '老鹤不让你问我？那我非说不可。谷里那把锁是我打的，锁孔朝里。' },
  { lv: 25, name: '双倍车钱', by: LAOQIN, goal: use('251403'), text: '培养一次坐骑#', way: 'open,WaiGuanDlg,0', gives: 'E5091,1',
    says: '好坐骑！三十年前我送过一位夫人进谷，她付了双倍车钱，说回程不用等。' },
  { lv: 27, name: '灯里有字', by: ACHE, goal: kill('2001'), text: '亲手敲醒%s#', way: 'npc,1001002', gives: '210002,20',
    says: '轻点，敲三下，它自己会开口……里头是个爪印。比我的大一圈。',
    asks: '灯笼都在仙翁东边晃。别用“自动”，你自己点一盏，轻轻敲，听它说什么。',
    tells: '澈儿，糖葫芦就快买到了……娘很快就回……很快……' },
  { lv: 30, name: '少了盏灯', by: XUANZHEN, goal: enter('6051'), text: '30级进%s', way: 'npc,1001009', stays: true, gives: '261001,1;244001,1',
    says: '九层塔，五盏灯，今天只剩四盏。数目我从不弄错，我只弄丢过一个名字。',
    asks: '塔里五盏灯，今早一数，只有四盏。请满三十级进去看看。还差几级，就先除几只魔。' },
  { lv: 30, name: '糖葫芦账', by: ZHANGGUI, goal: use('261001'), text: '镶一颗红宝石#', way: 'open,ZhuzaoDlg,2', gives: '351001,1;210011,1;280001,20000',
    says: '三十年前，有位夫人押下一颗红宝石，订两串糖葫芦。没来取，我天天换新的。' },
  { lv: 32, name: '留个名字', by: XINGLIN, goal: use(...LAMP_CARDS), text: '激活一张图鉴#', way: 'open,TuJianDlg', gives: '210006,5',
    says: '进了图鉴，风就吹不走它们的名字。这法子，是一只狐狸教我的。' },
  { lv: 36, name: '火候过了', by: YUEHENG, goal: kill('2151'), text: '亲手打赢%s#', way: 'npc,1001008', gives: '251401,3;251601,3',
    says: '他吞那盏灯，不是贪嘴，是怕风吹灭。……烤肉给丫头捎一串。',
    asks: '谷南，地图上有。烈焰牛魔，吞了一盏灯。你亲手去要。……丫头爱吃烤肉吗？' },
  { lv: 38, name: '换季而已', by: XIANWENG, goal: use('251401'), text: '培养一次翅膀#', way: 'open,WaiGuanDlg,1', gives: `${weapon(3)},1`,
    says: '翅膀里那几根白羽？我掉的，换季而已。咳。……咳咳咳。' },
  { lv: 40, name: '门后有人', by: YUEHENG, goal: talk, text: '听%s说完', gives: '310012,1',
    says: '门后没有妖。天漏了，阿澈她娘拿尾巴堵着，还让我们骂她是妖，好叫丫头别跟去。' },
  { lv: 42, name: '三封回信', by: ACHE, goal: use('310012'), text: '挑一封回信#', way: 'open,BagDlg', gives: '251604,3;251601,3;220901,1',
    says: '给谁写信呢？别编了，你又不会咳。……字写大些，我娘眼神不好。' },
  { lv: 44, name: '早就知道', by: ACHE, goal: use('251604'), text: '44级培养灵宠#', way: 'open,WaiGuanDlg,4', gives: '251603,3;251601,3',
    says: '我早就知道了。他们编得那么辛苦，我哪好意思拆穿。走，把我娘借出去的火要回来。' },
  { lv: 47, name: '一炉好药', by: XINGLIN, goal: use('251603'), text: '培养一次法宝#', way: 'open,WaiGuanDlg,3', gives: '243009,2;P103,1',
    says: '这团火替我煎了三十年药。还给她吧，就说半座城的人，都欠她一声谢。' },
  { lv: 50, name: '借火还火', by: TIEWUXIN, goal: use('243009'), text: '淬炼一次配饰#', way: 'open,ZhuzaoDlg,1', gives: '210003,10',
    says: '她走那晚，一人分了一团尾火，怕我们冷。……拿走！炉子冷了，我骂热它。' },
  { lv: 52, name: '叫醒一个', by: YUEHENG, goal: strike('2101', '2103'), text: '叫醒石傀或虎王#', way: 'npc,1001008', gives: `${weapon(6)},1`,
    says: '叫醒一个就够。另一个让它睡，守门的难得睡着。……我那团火，我自己还她。',
    asks: '石傀在青丘，虎王在谷里。叫醒一个。就一个。……丫头夜里睡得着吗？' },
  { lv: 54, name: '不想回家', by: ZHANGGUI, goal: enter('6011'), text: '前往%s', way: 'open,HaidaoDlg', stays: true, gives: '210008,10',
    says: '桃源里的人都忘了自己是谁，个个笑呵呵。我差点住下，幸亏记得你欠我钱。' },
  { lv: 58, exp: 700_000, name: '伞在这里', by: LAOQIN, goal: kill('2152'), text: '亲手打赢%s#', way: 'open,HaidaoDlg', stays: true, gives: `${weapon(4)},1`,
    says: '我的伞！我的钥匙！……等等，这一箱一箱的，全是雾川人的名字？快，放了！' },
  { lv: 64, exp: 1_800_000, name: '镜中有我', by: XIANWENG, goal: strike('2161', '2162', '2163', '2164', '2165', '2166'), text: '亲手赢过镜中人#', way: 'npc,1001009', stays: true, gives: '243001,10',
    says: '跟自己打了一架？好。我镜子里那位总劝我说实话，我就把镜子卖了。',
    asks: '镜层有镜一面，镜中有人一位，长得同您一模一样。请亲手赢他一次，一次就够。' },
  { lv: 72, name: '数到八了', by: XUANZHEN, goal: use('244011'), text: '点亮一颗星宿#', way: 'open,XingXiuDlg', gives: '251405,2;251406,1',
    says: '天上的星宿，我颗颗叫得出。只有我那徒弟，叫……六，七，八。每次数到这儿就断了。' },
  { lv: 80, name: '这次没咳', by: XIANWENG, goal: use('251405'), text: '80级点亮转生#', way: 'open,ZhuanShengDlg,0', gives: '251409,2;280001,100000',
    says: '我这条命，是她那团火续的，该还了。转生回来若不认得你，别难过。……没咳吧？' },
  { lv: 81, name: '一岁仙翁', by: XINGLIN, goal: use('251409'), text: '提升一次内功#', way: 'open,ZhuanShengDlg,1', gives: '210007,10',
    says: '老鹤转生回来了，脉象像个孩子。他不认得你，却给你留了半块糖。' },
  { lv: 85, name: '名册有洞', by: XIANWENG, goal: strike('2154', '2321', '2322'), text: '亲手打赢判官#', way: 'open,JzBossDlg,4', gives: `${weapon(7)},1`,
    says: '你去阴间，就为了要回我的名字？可惜，我什么都没想起来。咳……咳咳！' },
  { lv: 90, name: '数到第九', by: XUANZHEN, goal: kill('2155'), text: '亲手拦下%s#', way: 'npc,1001009', stays: true, gives: `${weapon(8)},1`,
    says: '灯都挂回去了，一盏不少。小九是被风吹到天那头的。若见到她，就说师父数完了。',
    asks: '五盏灯，都在我手里。我要去天那头找人。想拦我，请上塔顶，我数到九。' },
  { lv: 95, name: '回家吃饭', by: YUEHENG, goal: kill('2156'), text: '亲手敲醒%s#', way: 'npc,1001008', stays: true, gives: '310013,1',
    says: '去叫丫头来。就说她娘回来了，她爹……也在。回家吃饭。',
    asks: '最后那扇门，我陪你到门口。她不认得人了。敲三下，别停。……丫头在家等着？' },
  { lv: 100, name: '谁在敲灯', by: ACHE, goal: use('310013'), text: '挑一盏自己的灯#', way: 'open,BagDlg', gives: `${weapon(9)},1`,
    says: '糖葫芦好甜！嘘……天那头有人在敲灯，三下，是你的敲法。可你不是在这儿吗？' },
  // The next chapter will take its place.
  { lv: 101, exp: 0, name: '未完待续', by: ACHE, goal: ['F_FinishTypeTask', 1], text: '天那头，灯还亮着', says: '', isRiddle: true },
];

// biome-ignore format: a table
const BRANCHES: readonly Branch[] = [
  { after: 'TZ004', name: '青莲入药', by: ACHE, goal: gather('4002', 2), text: '采集%s#', gives: '210004,3;280001,800',
    says: '青莲拿来泡脚……入药！我说的是入药。' },
  { after: 'TZ009', name: '行囊渐满', by: GUANSHI, goal: ['f_StoreItem', 1], text: '在仓库存放物品#', way: 'npc,1001006', gives: '310005,2;220601,5',
    says: '存好了。旁边的七号柜别开，里头有双小鞋，还在等人。' },
  { after: 'TZ007', name: '石傀请客', by: XIANWENG, goal: gather('4004', 3), text: '拾几个%s#', gives: '210005,10;280001,800',
    says: '石傀站了四百年，想请隔壁石碑吃顿饭。石碑还没答应，果子先摆上。' },
  { after: 'TZ008', name: '谁在撒谎', by: ACHE, goal: talk, text: '听%s讲件怪事', gives: '280001,500',
    says: '灯笼说，信在竹影精那儿。竹影精说，不在我这儿。妖狐说，不在我这儿。只有一句真话。' },
  { after: 'TB004', name: '谁在撒谎', by: ACHE, goal: strike('2002'), text: '打赢拿信的那个#', way: 'npc,1001002', gives: '221501,1;280001,1500',
    says: '妖狐一撒谎就摇尾巴。你居然是用脑子猜的？',
    asks: '灯笼说，信在竹影精那儿。竹影精说，不在我这儿。妖狐说，不在我这儿。只有一句真话。信在谁身上？去打赢它！' },
  { after: 'TZ009', name: '越老越贵', by: ZHANGGUI, goal: gather('4001', 1), text: '有伞不挡雨，越老越贵', isRiddle: true, gives: '310005,3',
    says: '灵芝，对喽！再猜一个：越还越多，是什么？……你的利息。' },
  { after: 'TB002', name: '七号柜子', by: GUANSHI, goal: ['f_StoreItem', 1], text: '往七号柜存件东西#', way: 'npc,1001006', gives: '210004,3;280001,2000',
    says: '七号柜三十年没人来取，里头是双虎头鞋。你放件东西陪着，它就不算空等。' },
  { after: 'TZ021', name: '两副碗筷', by: XINGLIN, goal: use('210011'), text: '吃完王婆婆的面#', way: 'open,BagDlg', gives: '210002,20;210006,5',
    says: '王婆婆天天摆两副碗筷，忘了在等谁。你坐下吃完，她今晚就不用等了。' },
  { after: 'TZ026', name: '祖传宝图', by: LAOQIN, goal: use('220901'), text: '照宝图寻宝一次#', way: 'open,ActivityDlg', gives: '310005,5;220601,5',
    says: '图是我画的，宝是我埋的，埋哪儿我忘了。挖到归你，坑归我。' },
  { after: 'TZ026', exp: 60_000, name: '林中旧仆', by: ACHE, goal: kill('2391', 8), text: '劝退%s#', gives: '251604,2;251601,2',
    says: '狐仆从前给我娘提灯。风一吹，只记得要拦人，忘了拦谁。……你下手挺轻的，谢啦。' },
  { after: 'TZ029', exp: 120_000, name: '谁的影子', by: YUEHENG, goal: kill('2394', 8), text: '打散%s#', gives: '210003,5',
    says: '影狐没有主人。影子被风吹丢了。打散，就会回家。……丫头的影子，还在吧？' },
  { after: 'TZ030', exp: 150_000, name: '多出一门', by: XUANZHEN, goal: enter('6231'), text: '前往%s', way: 'open,JzBossDlg,3', stays: true, gives: '244001,1',
    says: '八卦有八门，我数了三十年，回回是九门。多出来的那扇，是从里头锁上的。' },
  { after: 'TZ032', exp: 1_000_000, name: '三关好汉', by: LAOQIN, goal: enter('3014'), text: '前往%s', way: 'open,JzBossDlg,1', stays: true, gives: '210003,10',
    says: '试炼秘境？我年轻时连闯三关！……好吧，是在门口站了三关的工夫。' },
  { after: 'TZ032', exp: 700_000, name: '只看不摸', by: ZHANGGUI, goal: enter('3311'), text: '前往%s', way: 'open,BaoShiTaDlg,1', stays: true, gives: '261001,2',
    says: '满屋子宝石，我进去只看不摸。摸了，就想搬；搬了，就得付工钱。' },
];

/**
 * Takes the place of "#" in a text. The two %d stay in the row to be filled in later. Only the
 * first "#" of a text is replaced, so a text can show its progress once.
 */
const PROGRESS = '<color=#ff0000> %d/%d</color>';
/**
 * Experience is paid out like an item under this id, which spares the rows a column of their own
 * for it.
 */
const EXP = '111';

/**
 * Turns reward strings into two lists that belong together by index. For '111,1100' and
 * 'E2001#E2002#E2003,1;280001,500' the parameters are ['111', '1100'], ['E2001#E2002#E2003', '1']
 * and ['280001', '500'], and the results are `e_AddItem`, `e_AddVocationItem`, `e_AddItem`. No
 * rewards give two empty lists.
 */
function rewardsOf(gives: readonly string[]) {
  // First ";" parts the rewards, then "," parts id from amount. The "#" between ids by job is left
  // whole, because the next step looks for it. Amounts stay strings.
  const all = gives.flatMap((one) => one.split(';')).map((one) => one.split(','));
  // Both lists are made from `all` without filtering, so entry n of one always fits entry n of the
  // other.
  return {
    finishResult: all.map(([id]) => (id!.includes('#') ? 'e_AddVocationItem' : 'e_AddItem')),
    finishResultPars: all,
  };
}

/** Half of what leads from one level to another, later a third. */
function shareOf(from: number, to: number): number {
  // Rows are taken by position, so the row at index 23 stands for level 24. From 24 to 25 that is
  // one row; the target level's own row is left out. Two tasks on the same level, like the pair at
  // 30, give an empty slice and a sum of 0, and the first of them then brings no experience.
  const sum = levels.rows.slice(from - 1, to - 1).reduce((total, { exp }) => total + exp, 0);
  // Only the starting level decides between half and third: a stretch from 54 to 58 still counts
  // half. The result is rounded to whole hundreds, so a sum of 12345 gives 6200 from level 24 and
  // 4100 from level 72. Less than 50 after the division rounds to nothing.
  return Math.round(sum / (from < 60 ? 2 : 3) / 100) * 100;
}

/**
 * Makes the columns that both kinds of task share; the caller adds id, type, order and flag.
 * Experience comes in as an argument and `task.exp` is not read here, because the two kinds fill a
 * missing one differently. An undefined argument counts as 0.
 */
function rowOf(task: Task, exp = 0) {
  // The defaults keep `docmd` and `other` as empty strings instead of undefined. `tells` is not
  // picked up, since it has no column: `wordOf` hands it out.
  const { name, by, goal, text, says, gives, way = '', asks = '', stays, isRiddle } = task;
  // The tail keeps its order, and for most conditions it goes into the row as it is.
  const [finishCondition, ...pars] = goal;
  // A talk has no deed before it, so `desc` stays empty and the text stands in `completeDesc`.
  // There "#" is not replaced, so texts of talks must do without it.
  const isTalk = finishCondition === 'f_Talk';
  // Here the count and the monsters part ways: `strike('2101', '2103')` leaves [1] in
  // `finishConditionPars` and puts ['2101', '2103'] into `resIds`. Other conditions have null
  // there, and `use` keeps its ids among the parameters even when it names several.
  const isAnyOf = finishCondition === 'killMonsterSubType';
  // Experience is put in front of the other rewards, so it is the first entry of both reward
  // lists. When it is 0 its entry is dropped altogether instead of paying out nothing, and a task
  // without `gives` adds nothing either.
  return {
    name,
    desc: isTalk ? '' : text.replace('#', PROGRESS),
    completeDesc: isTalk ? text : '去见%s',
    other: asks,
    other2: says,
    relayNpcId: by,
    finishCondition,
    finishConditionPars: isAnyOf ? pars.slice(0, 1) : pars,
    resIds: isAnyOf ? pars.slice(1) : null,
    ...rewardsOf([...(exp ? [`${EXP},${exp}`] : []), ...(gives ? [gives] : [])]),
    docmd: way,
    commitcmd1: stays ? 'stay' : '',
    taskQuickWay: isRiddle ? 1 : '',
  };
}

/**
 * Counts from 1 and fills up to three digits: place 0 of MAIN is 'TZ001', place 25 is 'TZ026'. The
 * rows, `branchesOf` and `wordOf` all get their ids here, so they agree with each other; the
 * `after` strings are written by hand and must match this form.
 */
const idOf = (kind: string, i: number) => `${kind}${String(i + 1).padStart(3, '0')}`;

/** What comes beside the main line once that task is done. */
export const branchesOf = (id: string): string[] =>
  BRANCHES.flatMap(({ after }, i) => (after === id ? idOf('TB', i) : []));

/** To whoever has struck that task's foe down. */
export const wordOf = (id: string): string | undefined => MAIN.find((_, i) => idOf('TZ', i) === id)?.tells;

/**
 * The main line comes first, then the branches, each in list order. `??` lets a named 0 stand and
 * looks at the next task only when `exp` is missing. The last main task depends on that: its 0
 * keeps `MAIN[i + 1]` from being read past the end.
 */
export default {
  rows: [
    ...MAIN.map((task, i) => ({
      id: idOf('TZ', i), type: TASK_TYPE.TASK_MAINLINE, order: 1, flag: 'task_main',
      ...rowOf(task, task.exp ?? shareOf(task.lv, MAIN[i + 1]!.lv)),
    })),
    ...BRANCHES.map((task, i) => ({
      id: idOf('TB', i), type: TASK_TYPE.TASK_BRANCH, order: 3, flag: 'task_branch',
      ...rowOf(task, task.exp),
    })),
  ],
} satisfies TableProgram;
