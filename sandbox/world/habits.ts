/**
 * What sets one boss apart from another: what it says, and what it does besides its blows. Each deed has seconds from one
 * time to the next, and a value of its own:
 *
 *     charges 10    leaps, announced on the ground, at the farthest of those who fight it within so many cells, and strikes all around
 *     calls 2005    two of these monsters come to its help
 *     heals 12      so many percent of its life, as soon as it has lost half; a stunned one cannot
 *     poisons 1     the ground below everybody, so many cells around: step aside
 *     flees 9       so many cells, once it is hurt, and again
 *     turns         to whoever has hurt it most
 *     stuns 2       everybody who stays within so many cells for a moment
 *     wards 5       itself: for so many seconds it feels half of every blow
 */
export type Deed = 'charges' | 'calls' | 'heals' | 'poisons' | 'flees' | 'turns' | 'stuns' | 'wards';

export interface Nature {
  readonly wakes: string;
  readonly dies: string;
  /** It never leaves its place. */
  readonly isRooted?: true;
  /** It strikes only who strikes it. */
  readonly isCalm?: true;
  readonly does: readonly (readonly [deed: Deed, every: number, value?: number])[];
}

/**
 * By the name of `MonsterData`: whoever has the same name fights alike, except those whom their id names. Where a boss lives,
 * what he looks like and what he leaves stands in `bosses.ts`, or in his row of `MonsterData.story.txt`.
 */
// biome-ignore format: a table
export const NATURES: Readonly<Record<string, Nature>> = {
  烈焰牛魔: { wakes: '区区凡人，也敢踏进我的火域！', dies: '火……总会再烧起来的……', does: [['charges', 11, 10], ['stuns', 17, 2]] },

  聚宝石傀: { wakes: '宝……贝……是……我的……', dies: '碎……了……', does: [['wards', 14, 5], ['stuns', 11, 2]] },
  吞金狼王: { wakes: '闻到金子的味道了！', dies: '别动……我的金子……', does: [['charges', 8, 9], ['flees', 20, 8]] },
  百宝魔将: { wakes: '想要宝物？拿命来换。', dies: '拿去吧……都拿去吧……', does: [['calls', 20, 2393], ['turns', 9], ['stuns', 15, 2]] },

  乾天灯使: { wakes: '灯亮着，路就不通。', dies: '灯……灭了……', does: [['heals', 18, 12], ['poisons', 12, 1]] },
  坤地石将: { wakes: '大地，不许你们再进一步。', dies: '归于……尘土……', does: [['wards', 13, 5], ['stuns', 16, 3]] },
  坎水灵蛟: { wakes: '潮水，该涨了。', dies: '潮退了……', does: [['flees', 16, 9], ['heals', 20, 10]] },
  离火牛魔: { wakes: '烧！统统烧光！', dies: '余烬……尚温……', does: [['charges', 10, 10], ['poisons', 15, 1]] },
  震雷虎王: { wakes: '听见雷声了吗？那是我的脚步。', dies: '雷……停了……', does: [['charges', 7, 12], ['turns', 11]] },
  巽风天狐: { wakes: '风从哪里来，我便从哪里来。', dies: '随风……去也……', does: [['flees', 12, 10], ['calls', 22, 2391], ['poisons', 16, 1]] },

  玄武: { wakes: '千年了，终于有人来叩门。', dies: '老朽……该歇歇了……', does: [['wards', 11, 6], ['heals', 21, 15]] },
  白虎: { wakes: '吼——！', dies: '好……猎手……', does: [['charges', 7, 12], ['stuns', 13, 2]] },
  青龙: { wakes: '尔等蝼蚁，可曾见过真龙？', dies: '龙魂……不灭……', does: [['poisons', 10, 1], ['turns', 9], ['flees', 25, 9]] },
  朱雀: { wakes: '焚我残躯，熊熊圣火！', dies: '我会……再度重生……', does: [['heals', 12, 18], ['poisons', 14, 1]] },
  麒麟: { wakes: '心不诚者，止步于此。', dies: '你……配得上这份力量。', does: [['turns', 8], ['wards', 15, 5], ['charges', 11, 12], ['stuns', 19, 3]] },

  守陵石将: { wakes: '帮主有令，擅入者死。', dies: '陵……守不住了……', does: [['wards', 12, 5], ['stuns', 14, 2]] },
  噬月狼王: { wakes: '今夜月色正好，适合狩猎。', dies: '月亮……落了……', does: [['charges', 7, 11], ['calls', 22, 2391]] },
  冥火灯主: { wakes: '来，添一缕魂火。', dies: '火……熄了……', does: [['poisons', 10, 1], ['heals', 18, 12]] },
  禁地魔尊: { wakes: '区区帮会，也敢犯我禁地？', dies: '这片禁地……归你们了……', does: [['turns', 8], ['calls', 21, 2393], ['charges', 13, 10], ['stuns', 17, 3]] },

  桃源狐王: { wakes: '桃花开得正好，你们却来煞风景。', dies: '花……谢了……', does: [['flees', 12, 9], ['poisons', 15, 1]] },
  桃源虎王: { wakes: '谁在偷我的桃子？', dies: '桃子……给你就是……', does: [['charges', 8, 10]] },
  桃源灯主: { wakes: '迷路了？我送你一程。', dies: '路……在那边……', does: [['heals', 16, 12], ['stuns', 13, 2]] },
  桃源主宰: { wakes: '此间桃源，不迎外客。', dies: '原来……外面的人……这样强……', does: [['poisons', 10, 1], ['flees', 19, 9], ['turns', 8], ['heals', 23, 10]] },

  黄金树: { wakes: '沙沙……沙沙沙……', dies: '（金叶落了满地）', isRooted: true, does: [['poisons', 7, 1], ['heals', 20, 10], ['stuns', 13, 3]] },

  魔龙: { wakes: '打发几个小妖就想走？轮到我了！', dies: '阵地……你们……守住了……', does: [['poisons', 10, 1], ['charges', 13, 10]] },

  年兽: { wakes: '一年了……本大王又饿了！', dies: '红……红色……爆竹……', does: [['charges', 9, 11], ['stuns', 15, 2], ['turns', 12]] },

  九尾天狐: { wakes: '我只是她的影子。影子，也会咬人。', dies: '影子……散了……', does: [['flees', 13, 10], ['calls', 21, 2391]] },
  沧海蛟龙: { wakes: '谁，敢搅动我的海？', dies: '沧海……终会……倒灌……', does: [['poisons', 11, 1], ['heals', 19, 12]] },
  六臂魔将: { wakes: '六只手，一人一刀，谁先来？', dies: '三个头……竟都……没算到……', does: [['turns', 8], ['calls', 20, 2393], ['stuns', 14, 2]] },
  试炼石将: { wakes: '试炼，开始。', dies: '通过。', does: [['stuns', 12, 2]] },
  试炼虎王: { wakes: '第二关，由我来守。', dies: '有趣，继续走吧。', does: [['charges', 8, 10]] },
  试炼魔将: { wakes: '能走到这里的，都不是凡人。', dies: '试炼已尽，你已超凡。', does: [['turns', 9], ['wards', 14, 5]] },

  点名判官: { wakes: '下一位，白鹤仙翁。……不是？插队的，罚抄自己名字一百遍。', dies: '名册破了个洞，有人溜了。我什么也没看见。……下一位。', does: [['poisons', 8, 1], ['turns', 12], ['calls', 24, 2392]] },
  引魂灯主: { wakes: '跟着灯走，便不会痛了。', dies: '最上面那盏……终于亮了……', does: [['heals', 15, 15], ['calls', 20, 2392]] },
  血翼蝠王: { wakes: '好香的血。', dies: '渴……好渴……', does: [['charges', 6, 10], ['heals', 14, 12], ['flees', 22, 9]] },

  晶甲石傀: { wakes: '擅入密室者，化为晶石！', dies: '晶……裂……', does: [['wards', 10, 5], ['stuns', 15, 2]] },
  噬晶妖狐: { wakes: '这些宝石，都是我的点心。', dies: '吃……太饱了……', does: [['flees', 11, 9], ['poisons', 13, 1]] },

  琉璃石将: { wakes: '我这一身琉璃，可不是让你敲的！', dies: '碎碎……平安……', does: [['wards', 11, 5], ['stuns', 16, 2]] },
  玛瑙狼王: { wakes: '这层楼，归我。', dies: '换……换一层给你……', does: [['charges', 8, 10], ['flees', 19, 8]] },
  碧玺灯使: { wakes: '往上还有很多灯，你看不完的。', dies: '替我……守着灯……', does: [['heals', 17, 12], ['poisons', 13, 1]] },
  琥珀虎王: { wakes: '万年琥珀，今日睁眼！', dies: '再睡……一万年……', does: [['charges', 7, 11], ['turns', 12]] },
  翡翠灵蛟: { wakes: '塔里有蛟，你没听说过？', dies: '翡翠……裂了……', does: [['poisons', 11, 1], ['flees', 18, 9]] },
  珊瑚天狐: { wakes: '掷骰子上来的？运气真好。', dies: '我的运气……用完了……', does: [['flees', 12, 10], ['calls', 22, 2391]] },
  曜石牛魔: { wakes: '楼梯在我身后，来拿！', dies: '上……上去吧……', does: [['charges', 10, 10], ['stuns', 17, 2]] },
  玄玉神龟: { wakes: '慢慢来，塔又不会跑。', dies: '急……什么……', does: [['wards', 10, 6], ['heals', 20, 14]] },
  紫晶判官: { wakes: '你这一掷，本官不认。', dies: '认……认了……', does: [['turns', 11], ['poisons', 9, 1], ['calls', 23, 2392]] },
  金刚魔将: { wakes: '塔顶只容得下一个人。', dies: '塔顶……风景……如何……', does: [['turns', 8], ['wards', 16, 5], ['charges', 12, 11]] },

  守库石灵: { wakes: '钥匙。没有？那就留下。', dies: '门……开了……', does: [['wards', 12, 5], ['stuns', 15, 2]] },
  衔珠灵狐: { wakes: '珠子是我的，人也别想走。', dies: '珠子……滚远了……', does: [['flees', 12, 9], ['poisons', 15, 1]] },
  吞金貔貅: { wakes: '只进不出，规矩你懂的。', dies: '吐……我吐就是……', does: [['charges', 8, 10], ['heals', 18, 12]] },
  掌簿仙官: { wakes: '入库者，登记姓名、来意、遗言。', dies: '此人……已领……', does: [['poisons', 10, 1], ['turns', 12]] },
  聚宝牛王: { wakes: '想搬空宝库？先搬动我！', dies: '搬……搬走吧……', does: [['charges', 9, 10], ['stuns', 15, 2]] },
  天宫神将: { wakes: '十八层了，你倒是不嫌累。', dies: '宝库……交给你了……', does: [['turns', 8], ['calls', 21, 2393], ['wards', 15, 5]] },

  2151: { wakes: '客官，几分熟？……没问肉，问你。', dies: '嗝……灯还你，没嚼过。劳驾，给肉翻个面。', isCalm: true, does: [['charges', 12, 8], ['stuns', 19, 2]] },
  2152: { wakes: '丢了东西才想起我？排队，先报名字。哦，你们的名字也在我这儿。', dies: '拿走吧，都拿走。……那把红伞能不能留下？潭里也下雨。', isCalm: true, does: [['poisons', 12, 1], ['flees', 24, 7]] },
  镜中人: { wakes: '又是你。你按一下“自动”，我替你打了七十级。今天，你自己来。', dies: '这一下，是你亲手打的。……行，我放假了。', isCalm: true, does: [['charges', 11, 9], ['wards', 17, 4]] },
  玄真: { wakes: '灯我借走了，照路找人。我数到九，你若还站着，再讲道理。', dies: '七，八……九。小九。原来我天天都在叫她。', isCalm: true, does: [['stuns', 9, 2], ['poisons', 15, 1]] },
  2156: { wakes: '你是谁，我不记得。我是谁，也不要紧。这扇门，不能开。', dies: '三下……是送信的？劳驾问一句，我女儿，长多高了？', isCalm: true, does: [['charges', 13, 9], ['wards', 19, 5], ['stuns', 23, 2]] },
};
