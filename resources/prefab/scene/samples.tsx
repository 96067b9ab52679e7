/** How whole windows read when they are written with the theme's blocks. */
import type { Child } from '#jsx/jsx-runtime';
import { ViewResize } from '#src/boot/ViewResize';
import {
  Attribute,
  Bar,
  Body,
  Cell,
  type CellProps,
  CheckBox,
  Currency,
  color,
  Figure,
  Footer,
  Grid,
  HBox,
  ItemCost,
  Lamp,
  MainButton,
  Medal,
  MoneyCost,
  NowNext,
  Panel,
  Pic,
  Popup,
  quality,
  Rich,
  Row,
  Scroll,
  SecondButton,
  Section,
  SideTabs,
  Stage,
  Stamp,
  Stars,
  size,
  TipFrame,
  TopTabs,
  Txt,
  times,
  VBox,
  Window,
  whole,
} from '#theme';

/**
 * Floor spreads these four cells into each of its rows, so one edit here changes every floor shown
 * in Tower.
 */
const rewards: CellProps[] = [
  { quality: 5, icon: 'scroll-gold', count: 2 },
  { quality: 3, icon: 'gems', count: 10 },
  { quality: 2, icon: 'ore-azure', count: 60 },
  { quality: 4, icon: 'chest', count: 1 },
];

/**
 * The state picks the whole look of a Floor: 'open' highlights the row and enables the button,
 * 'locked' keeps the button but disables it, and 'done' swaps it for a stamp and fades the cells.
 */
type State = 'open' | 'locked' | 'done';

/**
 * The colours, cell opacity and right-hand control all follow from state, while note is shown as
 * passed. Floor 40 with 'locked' gets a muted "36/40", cells at opacity 255 and a disabled "未达成"
 * button; floor 25 with 'done' gets cells at 128 and the stamp. The reward is spread after size
 * and opacity, so a size or opacity added to an entry of rewards would win over the values set
 * here. An undefined headline colour leaves the choice to Txt.
 */
const Floor = ({ floor, state, note }: { floor: number; state: State; note: string }) => (
  <Row width={858} gap={8} padding={[0, 20]} on={state === 'open'}>
    <VBox gap={0} width={150}>
      <Txt as="headline" text={`第 ${floor} 层`} color={state === 'done' ? color.muted : undefined} />
      <Txt text={note} color={state === 'open' ? color.good : color.muted} />
    </VBox>
    {rewards.map((reward) => (
      <Cell size={62} opacity={state === 'done' ? 128 : 255} {...reward} />
    ))}
    {state === 'done' ? (
      <Stamp right={30} />
    ) : (
      <MainButton text={state === 'open' ? '领取' : '未达成'} enabled={state === 'open'} right={24} />
    )}
  </Row>
);

/**
 * The numbers are typed in by hand and have to agree with one another: 36 of 50 is the bar's 0.72,
 * and 36 plus the 4 floors still to go is the locked floor 40. Bar takes value and text
 * separately, so change both together. The Scroll is 858 wide because Floor fixes its row at that
 * width. The two costs show both outcomes, 3 held against 1 needed and 180 held against 200
 * needed.
 */
export const Tower = () => (
  <Window title="九重塔" {...size.hub}>
    <SideTabs
      left={22}
      top={80}
      tabWidth={184}
      tabHeight={54}
      selected={1}
      tabs={[
        { text: '闯塔', icon: 'activity-pagoda' },
        { text: '层数奖励', icon: 'activity-chest' },
        { text: '首通奖励', icon: 'activity-laurels' },
        { text: '排行榜', icon: 'activity-trophy' },
        { text: '兑换', icon: 'activity-shop' },
      ]}
    />
    <Panel left={218} right={24} top={80} height={100}>
      <Medal enamel="amber" icon="pagoda" size={76} left={18} />
      <Txt as="headline" text="当前第 36 层" color={color.section} left={112} top={14} />
      <Txt text="再闯 4 层可得下一份奖励" color={color.second} right={310} top={18} />
      <Bar left={112} right={310} bottom={18} value={0.72} text="36/50" />
      <HBox gap={12} right={24}>
        <Pic frame="icons/menu-time" size={44} />
        <VBox gap={0}>
          <Txt text="距离重置" color={color.second} />
          <Txt as="strong" size={26} text="02:14:36" />
        </VBox>
      </HBox>
    </Panel>
    <Scroll left={218} top={190} width={858} bottom={92} gap={7}>
      <Floor floor={30} state="open" note="可领取" />
      <Floor floor={35} state="open" note="可领取" />
      <Floor floor={40} state="locked" note="36/40" />
      <Floor floor={45} state="locked" note="36/45" />
      <Floor floor={50} state="locked" note="36/50" />
      <Floor floor={25} state="done" note="已完成" />
    </Scroll>
    <Footer left={218}>
      <HBox left={0} gap={12}>
        <ItemCost label="重置消耗" icon="tablet" have={3} need={1} />
        <MoneyCost kind="yuanbao" have={180} need={200} />
      </HBox>
      <SecondButton text="重置次数" />
      <MainButton text="一键领取" />
    </Footer>
  </Window>
);

/**
 * Each entry is label, present value, next value, and Wings unpacks it by position. The const
 * assertion makes every entry a fixed tuple of three, so the unpacked parts are typed as strings
 * without a non-null mark.
 */
const gains = [
  ['生命', '62,300', '68,900'],
  ['攻击', '4,820', '5,310'],
  ['防御', '3,640', '4,020'],
  ['暴击', '1,285', '1,440'],
] as const;

/**
 * The stage ends at 344 and the panel starts at 356, which leaves a gap of 12; widening one means
 * moving the other. Stage gets an explicit undefined height next to top and bottom of 0, so no
 * fixed height is handed over along with the two edges. The bar's 0.7 is 420/600 worked out by
 * hand.
 */
export const Wings = () => (
  <Window title="翅膀" {...size.growth}>
    <SideTabs left={24} top={80} tabs={['进阶', '幻化', '注灵', '技能']} selected={0} />
    <Body left={200}>
      <Stage left={0} width={344} height={undefined} top={0} bottom={0}>
        <Txt as="headline" text="流光翼 · 六阶" top={16} />
      </Stage>
      <Panel left={356} right={0} top={0} bottom={0}>
        <VBox left={20} top={16} gap={6}>
          <Stars count={9} value={6} />
          <Section text="升星属性" width={340} />
          {gains.map(([label, now, next]) => (
            <NowNext label={label} now={now} next={next} width={340} />
          ))}
        </VBox>
        <Txt text="祝福值满后必定成功" color={color.second} bottom={50} />
        <Bar tone="jade" left={20} right={20} bottom={20} value={0.7} text="420/600" />
      </Panel>
    </Body>
    <Footer left={200}>
      <HBox left={0} gap={16}>
        <ItemCost icon="feather" have={12} need={5} />
        <MoneyCost kind="coin" have={8135200} need={50000} />
      </HBox>
      <SecondButton text="自动进阶" />
      <MainButton text="进阶" />
    </Footer>
  </Window>
);

/**
 * The colour tag sits inside a string attribute, so JSX leaves it alone and Rich receives it as
 * markup; written as a child it would be parsed as an element. This is a local sample, separate
 * from the Question piece that the server scene imports.
 */
const Question = () => (
  <Popup title="提示">
    <VBox top={68} gap={4} across="center">
      <Rich size={19} text="使用 <color=#018dfc>[镇塔令]</color> ×1 重置今日次数？" />
      <Txt size={17} text="已领取的层数奖励不会重复发放" color={color.second} />
      <CheckBox text="今日不再提示" checked />
    </VBox>
    <HBox bottom={20} gap={28}>
      <SecondButton name="btnCancel" text="取消" width={150} />
      <MainButton name="btnOk" text="确定" width={150} />
    </HBox>
  </Popup>
);

/**
 * Array order is slot order in Bag, which reads this list by index. The twelve entries match the
 * "12/50" written there, so adding or removing one means editing that text as well.
 */
const things: CellProps[] = [
  { quality: 5, icon: 'sword-relic', level: '+7', selected: true },
  { quality: 3, icon: 'sword-winged' },
  { quality: 4, icon: 'orb' },
  { quality: 6, icon: 'eggs' },
  { quality: 2, icon: 'gems-azure', count: 36 },
  { quality: 3, icon: 'crystal-violet', count: 12 },
  { quality: 1, icon: 'ore-jade', count: 240 },
  { quality: 0, icon: 'potion-life', count: 99 },
  { quality: 0, icon: 'potion-mana', count: 64 },
  { quality: 2, icon: 'scroll', count: 12 },
  { quality: 5, icon: 'chest', count: 3, dot: true },
  { quality: 8, icon: 'wing-rose' },
];

/**
 * Draws 56 slots from a list of twelve. Counting from zero, slot 0 takes the relic sword and slot
 * 11 the rose wing; from slot 12 on, things[i] is undefined, and spreading undefined adds no
 * props, so the cell is left empty. Slots 50 to 55 come out locked, in line with the capacity of
 * 50. The comparison yields true or undefined, not false, and because locked follows the spread it
 * also replaces any locked value set in things.
 */
export const Bag = () => (
  <Window title="背包" pair>
    <TopTabs left={36} top={76} tabs={['全部', '装备', '其他']} selected={0} />
    <Panel left={24} right={24} top={115} bottom={127}>
      <Scroll left={15} right={9} top={10} bottom={10} flow="grid" gap={6} padding={[5, 0]} bar={4}>
        {times(56, (i) => (
          <Cell size={60} {...things[i]} locked={i >= 50 || undefined} />
        ))}
      </Scroll>
    </Panel>
    <Txt text="容量" color={color.second} left={28} bottom={90} />
    <Txt name="txtNum" as="strong" text="12/50" left={70} bottom={90} />
    <HBox right={28} bottom={87} gap={10}>
      <Currency kind="yuanbao" text="26,480" />
      <Currency kind="coin" text="8,135,200" />
    </HBox>
    <HBox bottom={26} gap={7}>
      <SecondButton text="整理" />
      <SecondButton text="出售" />
      <SecondButton text="仓库" />
      <MainButton text="批量使用" />
    </HBox>
  </Window>
);

/**
 * The label has a fixed width of 96 and the gap is 0, so the values of stacked lines start at the
 * same x whatever the label's length. Without a tone the value's colour is passed as undefined.
 */
const Line = ({ label, text, tone }: { label: string; text: string; tone?: string }) => (
  <HBox gap={0} height={25}>
    <Txt text={label} color={color.second} width={96} align="left" />
    <Txt text={text} color={tone} />
  </HBox>
);

/**
 * Inner rows are 312 wide because the frame's 348 loses 18 of padding on each side; a change to
 * width or padding has to be carried into every 312 below. The quality 5 is given three times, to
 * the frame, the cell and the name's colour, and these should move together.
 */
const Tooltip = () => (
  <TipFrame quality={5} width={348} flow="column" padding={[16, 18]} gap={4}>
    <HBox gap={14}>
      <Cell size={72} quality={5} icon="sword-relic" />
      <VBox gap={0}>
        <Txt as="strong" size={21} text="赤霄剑 +7" color={quality[5]} outline />
        <Txt text="武器 · 战士" color={color.second} />
        <Txt text="需要等级 65" color={color.good} />
      </VBox>
    </HBox>
    <HBox gap={8} width={312} along="center">
      <Txt as="headline" size={20} text="战力" />
      <Figure size={22} text="128,600" />
      <Pic frame="common/pub_isbetter" />
      <Txt as="strong" text="9,420" color={color.good} />
    </HBox>
    <Section text="基础属性" width={312} />
    <Line label="攻击" text="1,860 - 2,740" />
    <Line label="命中" text="420" />
    <Section text="强化 +7" width={312} />
    <Line label="攻击" text="+560" tone={color.good} />
    <Section text="镶嵌宝石" width={312} />
    <HBox>
      <Cell size={48} quality={3} icon="gem-red" />
      <Cell size={48} quality={2} icon="gem-green" />
      <Cell size={48} />
      <Cell size={48} locked />
    </HBox>
    <HBox gap={12} width={312} height={56} along="center">
      <SecondButton text="更多" />
      <MainButton text="穿戴" />
    </HBox>
  </TipFrame>
);

/**
 * Icon, label and value, in that order. With no const assertion the rows are plain string arrays,
 * so their length is unknown to the type checker.
 */
const attributes = [
  ['life', '生命', '62,300'],
  ['mana', '魔法', '12,000'],
  ['attack', '攻击', '4,820 - 7,160'],
  ['defence', '防御', '3,640 - 5,210'],
  ['critical', '暴击', '1,285'],
  ['tenacity', '韧性', '960'],
];

/**
 * The non-null mark on label is there because an element unpacked from a plain string array can be
 * typed as possibly undefined; it checks nothing at run time, so each row must really hold a
 * label. The grid's 520 is the panel's 548 less 14 on both sides.
 */
const Attributes = () => (
  <Panel width={548} height={112}>
    <Grid left={14} top={12} width={520} gap={0}>
      {attributes.map(([icon, label, text]) => (
        <Attribute icon={icon} label={label!} text={text} />
      ))}
    </Grid>
  </Panel>
);

/**
 * The index decides the look: row 0 is the highlighted one, since !i is true just for 0, and row 2
 * gets the red lamp while the first two stay green.
 */
const Servers = () => (
  <VBox gap={7}>
    {['128服 青丘月明', '127服 昆仑雪', '126服 凤鸣岐山'].map((name, i) => (
      <Row width={300} height={47} gap={8} padding={[0, 12]} on={!i}>
        <Lamp tone={i === 2 ? 'red' : 'green'} />
        <Txt text={name} />
      </Row>
    ))}
  </VBox>
);

/**
 * Centres its samples one under another, 24 apart, and makes them a single cell of the outer grid.
 */
const Column = ({ children }: { children: Child }) => (
  <VBox gap={24} across="center">
    {children}
  </VBox>
);

/**
 * Puts every sample on one scrolling board over a plain backdrop, grouped into four columns. No
 * click or check handler is wired to any of them, so the controls carry no game action and the
 * board can be used purely to judge how the theme looks.
 */
export default () => (
  <node>
    <ViewResize />
    <Pic frame="common/white" color="#2F3833" {...whole} />
    <Scroll bar={-10} flow="grid" gap={30} padding={30}>
      <Column>
        <Tower />
        <Question />
      </Column>
      <Column>
        <Bag />
        <Attributes />
      </Column>
      <Column>
        <Wings />
      </Column>
      <Column>
        <Tooltip />
        <Servers />
      </Column>
    </Scroll>
  </node>
);
