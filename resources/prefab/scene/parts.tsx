/** Every block of the theme with its states, on one page. */
import { Component, Label, type Node } from '#engine';
import type { Child } from '#jsx/jsx-runtime';
import { ViewResize } from '#src/boot/ViewResize';
import * as t from '#theme';
import { CdMask, ChestBar, GroupList, List, Pager, RankMark } from '#ui';

/**
 * The blocks used most are unpacked; the others keep their t. prefix, which tells t.Bar or t.Cell
 * from the sections Bars and Cells defined here.
 */
const { Box, HBox, VBox, Grid, Txt, Pic, times, color } = t;

const faint = '#B9C4AE';
const gold = '#FFD98F';

/** A group under its own title. */
const Group = ({
  width,
  title,
  id,
  children,
  gap = 14,
}: {
  /**
   * Group widths are chosen to fill the rows of the page, as worked out at the default export, so
   * widening one can push its neighbour down.
   */
  width: number;
  title: string;
  /**
   * Title and id also decide where the divider starts. Room is asked for at 27 and 15, one more
   * than the sizes drawn, and the extra 30 covers the two gaps of 12 with 6 to spare.
   */
  id: string;
  children?: Child;
  /**
   * Applies below the heading as well as between the blocks, because the heading is the first
   * child of the same column.
   */
  gap?: number;
}) => (
  <VBox width={width} gap={gap}>
    <HBox gap={12} width={width} height={30}>
      <Txt as="headline" size={26} color={gold} text={title} />
      <Txt as="note" size={14} color={faint} text={id} />
      <t.Divider left={t.roomFor(title, 27) + t.roomFor(id, 15) + 30} right={0} opacity={102} />
    </HBox>
    {children}
  </VBox>
);

/** One block with its name below it. */
const Show = ({
  text,
  id,
  width,
  height,
  children,
}: {
  /**
   * Left out or empty, it draws no label; the same holds for the id.
   */
  text?: string;
  id?: string;
  width?: number;
  /**
   * With a height, the children stand side by side in a strip of that height, which keeps the
   * names of neighbouring samples on one line. Without one they go straight into the column, so
   * several children would be stacked.
   */
  height?: number;
  children?: Child;
}) => (
  <VBox gap={5} width={width}>
    {height ? <HBox height={height}>{children}</HBox> : children}
    <HBox gap={5}>
      {text && <Txt as="note" size={15} color={color.main} text={text} />}
      {id && <Txt as="note" size={13} color={faint} text={id} />}
    </HBox>
  </VBox>
);

/** The same with its name in the middle. */
const Under = ({ text, id, children }: { text: string; id?: string; children?: Child }) => (
  <VBox gap={5} across="center">
    {children}
    <VBox gap={0} across="center">
      <Txt as="note" size={14} color={color.main} text={text} />
      {id && <Txt as="note" size={13} color={faint} text={id} />}
    </VBox>
  </VBox>
);

/**
 * The measures interlock. In the window, the panel covers 24 to 264 and the rows 280 to 536,
 * leaving 24 at the right; panel and second row both end at 250. Below it, 330 + 106 + 96 and two
 * gaps of 14 make the group's 560.
 */
const Frames = () => (
  <Group width={560} title="框体" id="frames">
    <Show text="窗口框" id="Window, Hub">
      <t.Window title="窗口" width={560} height={330}>
        <t.Panel left={24} top={80} width={240} height={170}>
          <Txt text="子面板" color={color.second} left={16} top={14} />
          <Txt as="note" text="Panel" color={color.muted} left={16} top={38} />
        </t.Panel>
        {times(2, (i) => (
          <t.Row left={280} top={80 + 92 * i} width={256} height={78} gap={10} padding={[0, 12]} on={i === 1}>
            <t.Cell size={56} quality={i ? 5 : 3} icon={i ? 'scroll-gold' : 'gems'} />
            <VBox gap={0}>
              <Txt text={i ? '列表行 高亮' : '列表行'} />
              <Txt as="note" text={i ? 'Row on' : 'Row'} color={i ? color.second : color.muted} />
            </VBox>
          </t.Row>
        ))}
        <Txt as="note" color={color.muted} text="标题栏高 62 · 内边距 24 · 切边 40" bottom={24} />
      </t.Window>
    </Show>
    <HBox gap={14}>
      <Show text="弹窗框" id="Popup">
        <t.Popup title="提示" width={330} height={150}>
          <Txt text="标题栏高 54 · 切边 20" color={color.second} bottom={40} />
        </t.Popup>
      </Show>
      <Show text="提示框" id="TipFrame, HudMenu">
        <t.TipFrame quality={5} width={106} height={150}>
          <Txt as="strong" text="赤霄剑" color={t.quality[5]} left={14} top={14} />
        </t.TipFrame>
      </Show>
      <Show text="界面底板" id="HudPlate">
        <t.HudPlate width={96} height={150}>
          <Txt as="note" text={'底板\n80%'} left={14} top={14} />
        </t.HudPlate>
      </Show>
    </HBox>
  </Group>
);

/**
 * Label, picture suffix and whether the button is enabled. The empty suffix marks the plain
 * button, for which States prints its own text and id in place of the label.
 */
const faces = [
  ['normal', '', true],
  ['悬停', 'hover', true],
  ['按下', 'pressed', true],
  ['禁用', 'disabled', false],
] as const;

/** Buttons as they look under the pointer. */
const States = ({
  as: Kind,
  frame,
  text,
  id,
}: {
  /**
   * Typed after MainButton, so another kind of button must accept the same props to be shown here.
   */
  as: typeof t.MainButton;
  /**
   * Stem of the state pictures: 'button-1' with 'hover' gives 'common/button-1-hover'. That
   * picture is laid over the live button and hides its caption, so the caption is drawn again on
   * top, one unit lower when pressed. A disabled button gets no overlay and shows its own look.
   */
  frame: string;
  text: string;
  id: string;
}) => (
  <HBox gap={20}>
    {faces.map(([name, state, enabled]) => (
      <Show text={state ? name : text} id={state || id}>
        <Kind text="领取" enabled={enabled}>
          {enabled && state && <Pic frame={`common/${frame}-${state}`} {...t.whole} />}
          {enabled && state && <Txt as="button" text="领取" y={state === 'pressed' ? -1 : 0} />}
        </Kind>
      </Show>
    ))}
  </HBox>
);

/**
 * The close button is shown as three still pictures, not as a working control. Only the first
 * carries the id, and it is wider, 120 against 80, to make room for it.
 */
const Buttons = () => (
  <Group width={610} title="按钮" id="buttons">
    <States as={t.MainButton} frame="button-1" text="主按钮" id="MainButton" />
    <States as={t.SecondButton} frame="button-2" text="次按钮" id="SecondButton" />
    <HBox gap={20}>
      <Show text="小按钮" id="small" height={44}>
        <t.MainButton small text="前往" />
      </Show>
      <Show text="小按钮" id="small" height={44}>
        <t.SecondButton small text="查看" />
      </Show>
      {(['', '-hover', '-pressed'] as const).map((state, i) => (
        <Show text={['关闭', '悬停', '按下'][i]} id={i ? undefined : 'CloseButton'} width={i ? 80 : 120}>
          <Pic frame={`common/close${state}`} size={44} />
        </Show>
      ))}
    </HBox>
  </Group>
);

const Tabs = () => (
  <Group width={610} title="标签" id="tabs">
    <HBox gap={26}>
      <Show text="竖标签" id="SideTabs" height={50}>
        <t.SideTab text="翅膀" />
      </Show>
      <Show text="竖标签 选中" height={50}>
        <t.SideTab text="翅膀" checked />
      </Show>
      <Show text="横标签 / 选中" id="TopTabs" height={50}>
        <t.TopTabs tabs={['装备', '其他']} selected={1} />
      </Show>
    </HBox>
  </Group>
);

/**
 * Controls with two states appear as a pair in an inner row, unchecked first, so that both share
 * one label.
 */
const Controls = () => (
  <Group width={610} title="控件" id="controls">
    <HBox gap={24}>
      <Show text="勾选框" id="CheckBox" height={40}>
        <HBox gap={0}>
          <t.CheckBox width={36} />
          <t.CheckBox width={36} checked />
        </HBox>
      </Show>
      <Show text="开关" id="Switch" height={40}>
        <HBox gap={10}>
          <t.Switch />
          <t.Switch checked />
        </HBox>
      </Show>
      <Show text="输入框" id="Input" height={40}>
        <t.Input placeholder="请输入名字" />
      </Show>
      <Show text="步进器" id="Stepper" height={40}>
        <t.Stepper />
      </Show>
    </HBox>
    <HBox gap={28}>
      <Show text="滑块" id="SliderBar" height={40}>
        <t.SliderBar value={0.6} />
      </Show>
      <Show text="星级" id="Stars" height={40}>
        <t.Stars value={3} />
      </Show>
      <Show text="红点" id="RedDot" height={40}>
        <Box width={20} height={20}>
          <t.RedDot active={true} left={0} top={0} right={undefined} />
        </Box>
      </Show>
      <Show text="角标" id="Badge" height={40}>
        <HBox gap={7}>
          <t.Badge text="新" />
          <t.Badge text="限时" tone="violet" />
          <t.Badge text="荐" tone="jade" />
        </HBox>
      </Show>
    </HBox>
  </Group>
);

/**
 * Fill and text are given separately and nothing ties them together, so change both: 48,620 /
 * 62,300 is the 0.78 of the first bar, and 36/50 the 0.72 of the third.
 */
const bars = [
  ['red', '生命条', 0.78, '48,620 / 62,300'],
  ['blue', '魔法条', 0.62, '7,450 / 12,000'],
  ['gold', '进度条', 0.72, '36/50'],
  ['jade', '祝福条', 0.7, '420/600'],
] as const;

/**
 * The content of the Scroll sample is 200 high in a window of 92, so 108 stays out of view and
 * there is something to scroll.
 */
const Bars = () => (
  <Group width={590} title="进度与滚动" id="bars">
    <HBox gap={24} across="start">
      <Grid width={516} gap={18}>
        {bars.map(([tone, name, value, text]) => (
          <Show text={name} id={`Bar ${tone}`}>
            <t.Bar tone={tone} value={value} text={text} />
          </Show>
        ))}
      </Grid>
      <Show text="Scroll">
        <t.Scroll width={20} height={92} bar={0}>
          <Box width={20} height={200} />
        </t.Scroll>
      </Show>
    </HBox>
  </Group>
);

/**
 * The index serves as the quality of the cell, so the order matters: 'sword-relic' is shown at
 * quality 0 and 'yin-yang' at 8.
 */
const things = [
  'sword-relic',
  'potion-jade',
  'gem-blue',
  'gems',
  'coins',
  'dragon-gold',
  'feather',
  'lotus',
  'yin-yang',
];

/**
 * First comes one cell for each quality, then the special states. Only quality 1 gets a count
 * among the former; the others pass an empty string.
 */
const Cells = () => (
  <Group width={590} title="物品格" id="Cell">
    <Grid width={604} gap={[8, 23]}>
      {things.map((icon, i) => (
        <Under text={`品质 ${i}`}>
          <t.Cell quality={i} icon={icon} count={i === 1 ? 99 : ''} />
        </Under>
      ))}
      <Under text="空">
        <t.Cell />
      </Under>
      <Under text="选中">
        <t.Cell quality={5} icon="sword-relic" level="+7" selected />
      </Under>
      <Under text="锁定">
        <t.Cell locked />
      </Under>
      <Under text="红点">
        <t.Cell quality={3} icon="gems" count={36} dot />
      </Under>
      <Under text="未拥有">
        <t.Cell quality={2} icon="ore-azure" faint />
      </Under>
    </Grid>
  </Group>
);

/**
 * Enamel, label and icon. The icon goes to the medal as written, either as a bare name or, as in
 * the last entry, with its folder.
 */
const medals = [
  ['cinnabar', '朱砂', 'boss'],
  ['amber', '琥珀', 'pagoda'],
  ['jade', '青玉', 'dungeon'],
  ['indigo', '靛蓝', 'trophy'],
  ['plum', '紫藤', 'siege'],
  ['lacquer', '玄漆', 'icons/menu-bag'],
] as const;

/**
 * The currency labels are a second list matched to the kinds by index, so both must be kept in the
 * same order. The share and the seconds of the cooling skill are likewise two independent values.
 */
const Medals = () => (
  <Group width={590} title="圆章 技能格 货币" id="Medal, SkillCell, money">
    <HBox gap={24}>
      {medals.map(([enamel, name, icon]) => (
        <Under text={name} id={enamel}>
          <t.Medal enamel={enamel} icon={icon} />
        </Under>
      ))}
    </HBox>
    <HBox gap={12}>
      <t.SkillCell size={56} enamel="cinnabar" icon="slash" hotkey="Q" />
      <t.SkillCell size={56} enamel="indigo" icon="thunder" hotkey="E" cooling={0.62} seconds={6} />
      <t.SkillCell size={32} enamel="jade" icon="heal" />
      <Txt as="note" color={color.main} text={'技能格 56\n状态格 32'} />
      <Box width={50} />
      {(['yuanbao', 'coin', 'jade', 'zuanshi', 'rongyu'] as const).map((kind, i) => (
        <Under text={['元宝', '铜钱', '灵玉', '钻石', '荣誉'][i]!}>
          <Pic frame={t.money[kind]} size={36} />
        </Under>
      ))}
    </HBox>
  </Group>
);

/**
 * Chosen to go with the progress of 80 that Filled passes: 20 is reached and taken, 60 is reached
 * but not taken, and 120 is still ahead. Moving the progress past 120 would lose the last case.
 */
const chests = [
  { at: 20, taken: true },
  { at: 60, taken: false },
  { at: 120, taken: false },
];

/** Parts that code fills, with something in them. */
class Filled extends Component {
  /**
   * The keys are the node names given in Lists and More, so renaming a node there means renaming
   * it here. Filled sits on the root node, with all of those nodes below it.
   */
  readonly #ui = this.refs({ pages: Pager, chests: ChestBar, groups: GroupList, list: List, none: List });

  /**
   * For both the groups and the list, the callback is set before the data, so that it is in place
   * when rows are made, and the selection comes after the data it refers to.
   */
  onLoad() {
    const { pages, chests: bar, groups, list, none } = this.#ui;
    // The number of pages goes in before the current page, which has to lie within it.
    pages.pages = 5;
    pages.page = 2;
    bar.setData(80, chests);
    const fill = (node: Node, text: string) => {
      // Relies on a child named 'txt' that has a Label; without it this line throws.
      node.getChild('txt', Label)!.string = text;
    };
    groups.renderCallback = fill;
    groups.setData([
      { title: '武器', rows: ['长剑', '法杖'] },
      { title: '防具', rows: ['头盔', '铠甲', '护手'] },
      { title: '首饰', rows: ['项链', '戒指'] },
    ]);
    groups.select(1, 1);
    // Each item is a plain pair of strings, taken apart by position: name first, power second.
    list.renderCallback = (node, index, [name, power]: string[]) => {
      // The index starts at 0 and ranks at 1. The rank comes from the place in the list alone, so
      // the data must already be sorted by power.
      node.findBelow(RankMark)[0]!.value = index + 1;
      // Labels are picked by node name and not by position, so the order of the columns may
      // change. The names are those given to the columns of the table in Lists.
      const [txtName, txtPower] = ['txtName', 'txtPower'].map((part) =>
        node.findBelow(Label).find((label) => label.node.name === part),
      );
      txtName!.string = name!;
      txtPower!.string = power!;
    };
    list.setData([
      ['沈青岚', '1,284,560'],
      ['云中鹤', '1,102,300'],
      ['铁衣', '986,420'],
      ['苏小满', '973,105'],
    ]);
    list.selectedId = 1;
    // An empty list on purpose: it leaves the Scroll named 'none' with nothing but its message for
    // that case.
    none.setData([]);
  }
}

/**
 * Table, groups and the empty list are only frames here; Filled finds them by name and gives them
 * their content. The bare node beside List is enough for a row, as no row is filled there. In the
 * grid, i === 3 lights the row that reads 4.
 */
const Lists = () => (
  <Group width={1480} title="列表与舞台" id="lists, stage">
    <HBox gap={30} across="start">
      <Show text="表格" id="Table">
        <t.Table
          name="list"
          height={260}
          selectable
          columns={[
            { title: '排名', width: 90, cell: <t.Rank /> },
            { title: '玩家', width: 150, name: 'txtName' },
            { title: '战力', width: 120, name: 'txtPower' },
          ]}
        />
      </Show>
      <Show text="折叠分组" id="Groups">
        <t.Groups name="groups" height={260} />
      </Show>
      <Show text="空列表" id="Scroll empty, Empty">
        <t.Panel width={200} height={260}>
          <t.Scroll name="none" {...t.whole} empty="还没有邮件">
            <List />
            <node />
          </t.Scroll>
        </t.Panel>
      </Show>
      <Show text="等宽网格" id="Grid columns">
        <Grid width={200} columns={2} gap={8}>
          {times(6, (i) => (
            <t.Row height={60} on={i === 3}>
              <Txt text={`${i + 1}`} />
            </t.Row>
          ))}
        </Grid>
      </Show>
      <Show text="舞台" id="Stage, Arrow">
        <t.Stage width={330} height={260}>
          <t.Arrow back />
          <t.Arrow />
        </t.Stage>
      </Show>
      <Show text="画" id="Painting, PicButton">
        <t.Painting frame="people/face-1" width={180} height={200} />
      </Show>
    </HBox>
  </Group>
);

/**
 * The two costs show both outcomes: 3 of 5 falls short, while 260 covers 200. The pager and the
 * chests get their values from Filled, and the second skill button gets its cooldown from the
 * Cooling component placed inside it.
 */
const More = () => (
  <Group width={900} title="更多" id="more">
    <HBox gap={36}>
      <Show text="下拉框" id="Select">
        <t.Select options={['全部职业', '战士', '法师']} />
      </Show>
      <Show text="翻页" id="Pages">
        <t.Pages name="pages" />
      </Show>
      <Show text="进度奖励" id="Chests" height={84}>
        <t.Chests name="chests" width={300} />
      </Show>
    </HBox>
    <HBox gap={36}>
      <Show text="消耗" id="ItemCost, MoneyCost">
        <HBox gap={16}>
          <t.ItemCost label="消耗" icon="tablet" have={3} need={5} />
          <t.MoneyCost have={260} need={200} />
        </HBox>
      </Show>
      <Show text="属性提升" id="NowNext, Steps">
        <t.NowNext label="攻击" now="1,860" next="2,140" />
      </Show>
      <Show text="表单" id="Field">
        <t.Field label="容量">
          <Txt as="strong" size={18} text="28/50" />
        </t.Field>
      </Show>
    </HBox>
    <HBox gap={36}>
      <Show text="文字标签" id="WordTabs" height={40}>
        <t.WordTabs tabs={['综合', '世界', '附近']} selected={1} />
      </Show>
      <Show text="表头" id="HeadLine, Head" height={40}>
        <Box width={220} height={34}>
          <t.HeadLine>
            <t.Head text="玩家" width={100} />
            <t.Head text="战力" width={80} />
          </t.HeadLine>
        </Box>
      </Show>
      <Show text="图下名称" id="Caption" height={40}>
        <t.Caption text="活动大厅" />
      </Show>
      <Show text="暗幕" id="Shade" height={40}>
        <Box width={90} height={34}>
          <t.Shade />
        </Box>
      </Show>
    </HBox>
    <HBox gap={30}>
      <Show text="头像" id="Avatar" height={110}>
        {times(4, (i) => (
          <t.Avatar icon={`people/face-${i}`} level={60 + i} />
        ))}
      </Show>
      <Show text="技能按钮" id="SkillButton" height={110}>
        <t.SkillButton enamel="cinnabar" icon="slash" />
        <t.SkillButton enamel="indigo" icon="thunder">
          <Cooling />
        </t.SkillButton>
      </Show>
      <Show text="格子" id="ItemGrid" height={110}>
        <t.ItemGrid name="grid" width={230} height={100}>
          <t.Item size={56} />
        </t.ItemGrid>
      </Show>
      <Show text="图标按钮 柔影" id="IconButton, Haze" height={110}>
        <HBox gap={4}>
          <t.Haze />
          <t.IconButton icon="mail" text="邮件" />
          <t.IconButton icon="friends" text="好友" />
        </HBox>
      </Show>
    </HBox>
  </Group>
);

/** As if it had just been used. */
class Cooling extends Component {
  /**
   * Works on the button that holds this component, which must have a child named 'cdMask'. In
   * start, the onLoad of that mask has already run.
   */
  start() {
    const mask = this.node.getChild('cdMask', CdMask)!;
    mask.init(70, 70);
    // Both times are in the same unit, so the mask stands at 6500 of 10,000, or 65 percent.
    mask.runCd(6500, 10_000);
    // A disabled component gets no more updates, so the mask stays as it is for as long as the
    // page is open. This has to come after runCd, which sets the state to be kept.
    mask.enabled = false;
  }
}

/**
 * Reads the theme's own tables, so a colour added there appears here by itself. The label is the
 * key, which for a quality is its number. Items of 150 with gaps of 20 go five to a row: 5 * 150 +
 * 4 * 20 = 830, and a sixth would need 1000.
 */
const Paints = () => (
  <Group width={900} title="颜色" id="color, quality">
    <Grid width={900} gap={[8, 20]}>
      {[...Object.entries(color), ...Object.entries(t.quality)].map(([name, paint]) => (
        <HBox gap={8} width={150}>
          <Pic frame="common/cell" size={32}>
            <Pic frame="common/white" color={paint} size={26} />
          </Pic>
          <Txt as="note" size={14} color={color.main} text={name} />
        </HBox>
      ))}
    </Grid>
  </Group>
);

/**
 * The key is printed as the label and the value is the icon drawn above it. Cells appear in the
 * order written here.
 */
const materials = {
  gold: 'coins',
  steel: 'sword-broad',
  jade: 'gem-green',
  cinnabar: 'potion-life',
  azure: 'dew',
  violet: 'crystal-violet',
  bone: 'scroll',
  leather: 'boots',
  rose: 'lotus',
  cream: 'icons/activity-pagoda',
  dim: 'icons/menu-lock',
};

const Materials = () => (
  <Group width={880} title="图标材质" id="icon materials">
    <HBox gap={17}>
      {Object.entries(materials).map(([name, icon]) => (
        <Under text={name}>
          <t.Cell icon={icon} />
        </Under>
      ))}
    </HBox>
  </Group>
);

/**
 * The shine is 90 in a box of 70, so it spills over the edge without widening the row. The cell
 * comes after it and therefore lies on top.
 */
const Ornament = () => (
  <Group width={880} title="纹样" id="ornament">
    <HBox gap={30}>
      <Show text="标题牌" id="title-board" height={70}>
        <Pic frame="common/title-board" width={150} height={54} />
      </Show>
      <Show text="完成章" id="Stamp" height={70}>
        <t.Stamp />
      </Show>
      <Show text="领奖" id="ClaimButton" height={70}>
        <t.ClaimButton />
      </Show>
      <Show text="光" id="Shine" height={70}>
        <Box width={70} height={70}>
          <t.Shine size={90} />
          <t.Cell quality={5} icon="sword-relic" size={48} />
        </Box>
      </Show>
      <Show text="灯" id="Lamp" height={70}>
        {(['green', 'yellow', 'red', 'grey'] as const).map((tone) => (
          <t.Lamp tone={tone} />
        ))}
      </Show>
    </HBox>
  </Group>
);

/**
 * The first entry selects the text style; the last is only a printed caption. Its sizes do not
 * follow the theme, so they need the same edit when a style changes.
 */
const words = [
  ['title', '窗口标题', 'title 34/42'],
  ['popup-title', '弹窗标题', 'popup title 28/36'],
  ['headline', '栏目大字', 'headline 25/32'],
  ['button', '按钮文字', 'button 18/24'],
  ['section', '小标题', 'section 17/24'],
  ['body', '正文 攻击 1,860', 'body 16/24'],
  ['note', '说明文字', 'note 15/22'],
] as const;
/**
 * Here the size is passed to the figure as well as repeated in the caption, so the two are changed
 * together. The text is handed to the font unchanged, including the leading 'b' of the first.
 */
const numbers = [
  ['baoji', 44, 'b28,652', 'critical 44'],
  ['gongji', 30, '9,418', 'hit 30'],
  ['diaoxue', 28, '-1,326', 'hurt 28'],
  ['xixue', 25, '+2,580', 'heal 25'],
  ['power', 26, '1,284,560', 'power 26'],
] as const;

/**
 * The caption always starts at 278, whatever the sample's length, so a sample wider than that runs
 * into it. Two lines of 440 and the gap of 40 fill the 920 of the Type group.
 */
const Line = ({ id, height = 43, children }: { id: string; height?: number; children?: Child }) => (
  <Box width={440} height={height}>
    {children}
    <Txt as="note" size={14} color={faint} text={id} left={278} />
  </Box>
);

/**
 * The columns come out nearly level: seven lines of 43 make 301 on the left, and 2 * 43 + 56 + 4 *
 * 38 = 294 on the right. The size of 44 is what selects the taller line, so changing that figure's
 * size also changes its line.
 */
const Type = () => (
  <Group width={920} title="文字" id="type">
    <HBox gap={40} across="start">
      <VBox gap={0}>
        {words.map(([as, text, id]) => (
          <Line id={id}>
            <Txt as={as} text={text} left={0} />
          </Line>
        ))}
      </VBox>
      <VBox gap={0}>
        <Line id="count 14/16">
          <Txt as="count" text="99  +7" left={0} />
        </Line>
        <Line id="name plate 16">
          <Txt as="plate" color={color.notice} text="赤焰妖狐 Lv.68" left={0} />
        </Line>
        {numbers.map(([font, size, text, id]) => (
          <Line id={id} height={size === 44 ? 56 : 38}>
            <t.Figure font={font} size={size} text={text} left={0} />
          </Line>
        ))}
      </VBox>
    </HBox>
  </Group>
);

/**
 * Groups flow into rows by width, with 40 between them. 560 + 610 + 590 and two gaps make 1840, as
 * do 900 + 40 + 900 and 880 + 40 + 920; Lists, at 1480, leaves no room for a neighbour. Shorter
 * groups are gathered in columns so that they take a single place in the row. The two background
 * pictures come first, so they stay behind everything.
 */
export default () => (
  <node>
    <ViewResize />
    <Pic frame="common/white" color="#2F3833" {...t.whole} />
    <Pic frame="fades/down" color="#3E4A40" {...t.whole} />
    <Filled />
    <t.Scroll {...t.whole} bar={-10} flow="grid" gap={[24, 40]} padding={[24, 40]}>
      <Frames />
      <VBox gap={20}>
        <Buttons />
        <Tabs />
        <Controls />
      </VBox>
      <VBox gap={20}>
        <Bars />
        <Cells />
        <Medals />
      </VBox>
      <Lists />
      <More />
      <Paints />
      <VBox gap={20}>
        <Materials />
        <Ornament />
      </VBox>
      <Type />
    </t.Scroll>
  </node>
);
