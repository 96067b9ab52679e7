/** What all layouts of the main interface have. Paths lead to many of these nodes: their names stay as they are. */
import { Button, type Handler, Mask, on, type Type } from '#engine';
import type { Child } from '#jsx/jsx-runtime';
import { ActivityAreaEx } from '#src/hud/ActivityAreaEx';
import { AutoBox } from '#src/hud/AutoBox';
import { BagFull } from '#src/hud/BagFull';
import { ExpBar } from '#src/hud/ExpBar';
import type { FingerRoot } from '#src/hud/FingerRoot';
import { LifeBars } from '#src/hud/LifeBars';
import { MainFoldMenus } from '#src/hud/MainFoldMenus';
import { MainMiniMap } from '#src/hud/MainMiniMap';
import { MainMsg } from '#src/hud/MainMsg';
import { MainRightActiveIcon } from '#src/hud/MainRightActiveIcon';
import { MenuBtn } from '#src/hud/MenuBtn';
import { MenuBtn_M } from '#src/hud/MenuBtn_M';
import { PlayerPanel } from '#src/hud/PlayerPanel';
import { TishengButton } from '#src/hud/TishengButton';
import { TishengListComp, TishengRow } from '#src/hud/TishengListComp';
import { PlatformManager } from '#src/platform/PlatformManager';
import { RedPointId } from '#src/ui/reddots/RedPointId';
import {
  Avatar,
  Bar,
  Box,
  type BoxProps,
  Caption,
  color,
  Grid,
  Haze,
  HBox,
  HudMenu,
  HudPlate,
  legible,
  legibleOnHud,
  Medal,
  money,
  Pic,
  PicButton,
  type Place,
  RedDot,
  Rich,
  Row,
  Scroll,
  TipFrame,
  Txt,
  times,
  whole,
} from '#theme';
import { List, RedPointComp, TimerComp, TouchSize } from '#ui';
import { ChatStrip } from './chat';
import { WorldForFingers } from './mapInput';
import { Band, NoticeBar, TopBanner } from './messages';
import { QuickItems } from './quickCells';
import { EnemiesM, State } from './targets';
import { TeamPanel } from './team';
import { TaskTeam } from './tracker';

const Bubble = () => (
  <Pic name="bubble" frame="mainui/mainui_piaoqiu" size={48}>
    <Txt name="label" as="strong" size={20} color={color.headline} outline />
    <Txt name="count" as="count" right={0} bottom={0} />
    <Pic name="hbtip" frame="common/pub_red_point" right={-6} top={-6} />
  </Pic>
);

/** A row of bubbles that tell of something new; the first of them is the pattern. */
export const Bubbles = (place: Place) => (
  <>
    <HBox name="noticeNode" height={48} gap={8} padding={[0, 32]} anchorX={0} {...place}>
      <Bubble />
    </HBox>
    <Pic name="piaoqiuActNode" frame="mainui/mainui_piaoqiu_hb" size={48} x={763.921} y={-286.708} />
  </>
);

/** For game masters only. */
export const Clock = (place: Place) => <Txt name="txt_time" as="count" left={14} {...place} />;

/** A small arrow with room for a finger around it. */
const Unfold = ({ name, frame, click }: { name: string; frame: string; click: Handler }) => (
  <Box name={name} width={40} height={64} right={0} top={0}>
    <Button click={click} />
    <Pic frame={frame} width={27} height={36} />
  </Box>
);

/** Their names stand below them, and are larger for fingers. */
export const betweenIcons = () => (PlatformManager.isMobileGame ? 21 : 14);

/** The two rows in which the icons of features and events appear, and the arrow that folds them. They break at its left edge. */
export const IconArea = (place: Place) => (
  <Box height={190} {...place}>
    <MainRightActiveIcon />
    <Box name="topBtnBox" {...whole}>
      <Medal name="jzbossBtn" size={84} icon="mainui/activity-boss" text="" right={46} top={4} />
      {times(2, (i) => (
        <Grid name={`btnbox_${i}`} left={0} right={44} top={0} gap={[3, betweenIcons()]} along="end" />
      ))}
      <Unfold name="left_btn" frame="common/arrow-left" click={on(MainRightActiveIcon, 'onUnfold')} />
      <Unfold name="right_btn" frame="common/arrow-right" click={on(MainRightActiveIcon, 'onFold')} />
    </Box>
  </Box>
);

/** One of these icons. */
export const ActivityIcon = ({ children }: { children: Child }) => (
  <Box width={62} height={92}>
    {children}
    <RedPointComp />
    <Pic name="effect" frame="common/spark" size={96} y={15} active={false} />
    <Pic name="icon" width={62} height={62} top={0} />
    <Caption top={66} />
    <Txt name="txt_time" as="count" color={color.good} top={46}>
      <TimerComp />
    </Txt>
    <RedDot right={-3} top={-3} />
  </Box>
);

/** A currency. It tells of itself wherever it is pointed at. */
const Purse = ({ name, icon }: { name: string; icon: 'yuanbao' | 'zuanshi' }) => (
  <HBox name={name} height={44} gap={5}>
    <Pic name={`${icon}_icon`} frame={money[icon]} size={24} />
    <Txt name={`${name}_label`} as="strong" size={legible(15)} outline />
  </HBox>
);

/** Who the player is, how he feels and what he owns; the children stand below. */
export const PlayerPlate = ({ children, ...place }: Place) => (
  <Box left={0} top={0} width={400} height={136} {...place}>
    <PlayerPanel />
    <HudPlate left={60} top={12} width={332} height={82} />
    <Avatar name="head" size={104} left={10} top={8} blockInput={true} />
    <HBox name="rolename_box" left={124} top={14} height={24} gap={6}>
      <Txt name="rolename_label" as="strong" size={legibleOnHud(16)} outline />
      <PicButton name="icon" active={false} click={on(PlayerPanel, 'onPortal')} />
    </HBox>
    <HBox left={122} right={16} top={41} height={46} gap={0}>
      <LifeBars />
      <Box flow="column" gap={4}>
        <Bar name="hpBar" tone="red" width={260} height={21} text="" size={legibleOnHud(15)} />
        <Bar name="mpBar" tone="blue" width={260} height={19} text="" size={legibleOnHud(14)} />
      </Box>
    </HBox>
    <HBox name="topbox" left={124} top={98} height={28} gap={5}>
      <Haze />
      <Pic frame="mainui/attr-attack" size={22} />
      <Txt name="zhandouli_label" as="strong" size={legible(15)} outline />
      <Box width={4} />
      <Purse name="money" icon="yuanbao" />
      <Box width={4} />
      <Purse name="gold" icon="zuanshi" />
      <Box name="recharge_btn" width={24} height={24}>
        <Box left={-6} right={-10} top={-10} bottom={-18}>
          <Button click={on(PlayerPanel, 'onRecharge')} />
        </Box>
        <Pic frame="common/plus" {...whole} />
      </Box>
    </HBox>
    {children}
  </Box>
);

/** Entries that come and go by themselves. */
export const Offers = ({ children, ...place }: BoxProps) => (
  <Box name="offers" flow="row" gap={10} {...place}>
    <ActivityAreaEx />
    <PicButton
      name="redcycle_btn"
      frame="mainui/mainui_piaoqiu_hb"
      size={48}
      click={on(ActivityAreaEx, 'onRecycle')}
    >
      <RedDot ids={[RedPointId.hongbaoRecycle]} />
    </PicButton>
    <Medal
      name="btn_xsjx"
      size={48}
      enamel="plum"
      icon="mainui/activity-gift"
      click={on(ActivityAreaEx, 'onGifts')}
    >
      <RedPointComp redPointIdList={[RedPointId.xianshijingxi_red]} checkType={1} />
      <Box name="djsBox" bottom={-6} width={66} height={18}>
        <Txt name="xsTimer" as="count">
          <TimerComp />
        </Txt>
      </Box>
    </Medal>
    {children}
  </Box>
);

/** What can be improved now, and the ways there. */
export const Improvements = () => (
  <Box width={48} height={48}>
    <TishengButton />
    <ImproveButton />
    <ImproveList left={-8} top={60} />
  </Box>
);

/** For fingers the list opens at the other hand, so far from the left and the top. */
const ImprovementsM = ({ list: [left, top], ...place }: Place & { list: readonly [number, number] }) => (
  <Box {...whole}>
    <TishengButton />
    <Box width={48} height={48} {...place}>
      <ImproveButton />
    </Box>
    <ImproveList left={left} top={top}>
      <TouchSize by={1.25} />
    </ImproveList>
  </Box>
);

const ImproveButton = () => (
  <Medal
    name="btn_tisheng"
    size={54}
    enamel="jade"
    icon="common/arrow-up"
    click={on(TishengButton, 'onToggle')}
  >
    <Caption text="提升" y={-22} grip />
  </Medal>
);

const ImproveList = ({ children, ...place }: Place) => (
  <HudMenu name="tishengListNode" flow="column" gap={6} padding={8} width={196} {...place}>
    <TishengListComp />
    <Scroll name="listCom" width={180} height={45} gap={0} bar={null}>
      <List />
      <Row width={180} height={45}>
        <TishengRow />
        <Button click={on(TishengRow, 'onGo')} />
        <Txt name="Label" left={14} />
        <Pic name="flag" frame="common/star" size={20} right={34} />
        <Pic frame="common/chevron" color={color.gilt} right={14} />
      </Row>
    </Scroll>
    <Row name="tips" on width={180} height={45}>
      <Button click={on(TishengListComp, 'openTips')} />
      <Txt name="txtTip" as="strong" color={color.headline} left={14} />
      <Pic frame="common/chevron" color={color.gilt} right={14} />
    </Row>
    {children}
  </HudMenu>
);

/** The surroundings from above. */
export const MiniMap = (place: Place) => (
  <TipFrame name="MainMiniMap" {...place}>
    <MainMiniMap />
    <Button click={on(MainMiniMap, 'openMap')} />
    <Txt name="mapName" as="section" size={legibleOnHud(16)} left={12} top={7} />
    <Box left={7} right={7} top={34} bottom={7}>
      <Mask />
      <Pic name="map" width={1} height={1} anchorX={0} anchorY={1}>
        <Pic name="dot" active={false} frame="common/disc" size={8} />
        <Pic name="mapTag" frame="common/arrow-up" width={26} height={20} />
      </Pic>
      <HBox right={0} bottom={0} height={24} gap={8} padding={[0, 7]}>
        <Pic frame="fades/ends" color={color.ink} opacity={170} left={-20} right={-20} top={0} bottom={0} />
        <Txt name="pos" as="count" size={legible(15)} />
        <Txt name="status" as="count" size={legibleOnHud(15)} />
      </HBox>
    </Box>
  </TipFrame>
);

/** Along the lower edge of the screen. */
export const Experience = ({ decimals }: { decimals: number }) => (
  <Pic name="expNode" frame="common/exp-track" left={0} right={0} bottom={0} height={16}>
    <ExpBar decimals={decimals} />
    <Pic name="imgExp" frame="common/exp-fill" fill="horizontal" left={0} right={0} top={1} bottom={1} />
    <Grid columns={10} gap={0} left={0} right={1} top={1} bottom={1}>
      {times(10, () => (
        <Box height={14}>
          <Pic frame="common/white" color={color.ink} opacity={150} right={0} width={1} height={14} />
        </Box>
      ))}
    </Grid>
    <HBox height={20} bottom={-1} gap={4}>
      <Txt as="count" text="经验" />
      <Txt name="expPct" as="count" />
    </HBox>
    <Pic name="expCircle" frame="common/spark" size={26} />
  </Pic>
);

const Doing = ({ name, icon, text }: { name: string; icon: string; text: string }) => (
  <HBox name={name} height={34} gap={8}>
    <Pic frame={icon} size={26} />
    <Txt as="headline" size={21} text={text} outline />
  </HBox>
);

/** What the character does by itself. */
export const AutoPlay = (place: Place) => (
  <Box width={300} height={36} {...place}>
    <AutoBox />
    <HBox name="autoFightBox" height={36} padding={[0, 70]} gap={12}>
      <Band />
      <Doing name="autoFightEffect" icon="mainui/menu-auto" text="自动战斗中" />
      <Doing name="autoMoveEffect" icon="mainui/skill-haste" text="自动寻路中" />
      <PicButton
        name="btn_set"
        frame="mainui/menu-settings_normal"
        size={28}
        click={on(AutoBox, 'onSettings')}
      />
    </HBox>
  </Box>
);

/** The bag is nearly full. */
export const BagWarning = (place: Place) => (
  <Box width={96} height={30} {...place}>
    <BagFull />
    <PicButton
      name="bagfull"
      frame="common/badge-red"
      width={96}
      height={28}
      click={on(BagFull, 'onRecycle')}
    >
      <Txt as="strong" size={15} outline text="背包将满" />
    </PicButton>
  </Box>
);

/** A feature of the menus below the screen. Its name leads there too: beside the picture lies the world. */
export const MenuButton = () => (
  <Box width={52} height={66}>
    <MenuBtn />
    <Button click={on(MenuBtn, 'onClick')} />
    <RedPointComp />
    <PicButton name="btn" size={42} y={11} click={on(MenuBtn, 'onClick')} />
    <Txt name="txt" as="strong" size={15} outline y={-21} />
    <RedDot right={0} top={-2} />
  </Box>
);

/** The same for fingers, who find it anywhere on its picture and its name. */
export const MenuButtonM = (place: Place) => (
  <Box width={68} height={80} {...place}>
    <MenuBtn_M />
    <RedPointComp />
    <PicButton name="btn" size={56} y={10} click={on(MenuBtn_M, 'onClick')}>
      <Caption y={-39} grip />
    </PicButton>
    <RedDot right={4} top={0} />
  </Box>
);

/** The rows of a log: the newest stands where its class wants it. */
export const LogLines = ({ across, ...place }: Place & { across: 'start' | 'end' }) => (
  <Box name="msgContent" flow="column" gap={2} across={across} padding={[8, 14]} {...place}>
    <Haze />
    <Rich name="msgTemplate" as="strong" size={legibleOnHud(16)} outline />
  </Box>
);

/**
 * The same for fingers. It runs along the lower edge of the screen, where windows have only their frame: it stands above
 * them and hides nothing.
 */
const GainsLine = (place: Place) => (
  <Box width={560} height={24} {...place}>
    <MainMsg />
    <Mask />
    <HBox name="msgContent" left={0} top={0} height={24} gap={20} padding={[0, 12]}>
      <Pic frame="common/white" color={color.ink} opacity={170} {...whole} />
      <Rich name="msgTemplate" as="strong" size={legibleOnHud(16)} outline />
    </HBox>
  </Box>
);

/** One of the buttons below the mini map, which stand in rows and, from the right, in columns. */
const Round = (
  props: Place & { icon: string; text: string; row: number; column?: number; click: Handler },
) => {
  const { icon, text, row, column = 0, click, children, ...place } = props;
  return (
    <Medal
      size={56}
      enamel="lacquer"
      icon={`mainui/menu-${icon}`}
      right={16 + 84 * column}
      top={166 + 84 * row}
      click={click}
      {...place}
    >
      <Caption text={text} y={-39} grip />
      {children}
    </Medal>
  );
};

/** Where lists open: beside the trackers of events, and before the world. */
const LISTS = [366, 206] as const;
/** That of enemies stays open through a battle: below what is proclaimed there. */
const ENEMIES = [366, 244] as const;

/**
 * Every panel of the main interface for fingers, from the world upward. The children are those of one layout alone. Each
 * has a place of its own, on any phone and at any level: `room.test.ts`. From the left there are tasks above the
 * joystick, what belongs to the event of a map, the world with the icons above it and what is said below, what comes and
 * goes, and the buttons above the skills. What is not needed in a fight waits in the menu, which takes their place.
 */
export const FingerLayout = ({ root, children }: { root: Type<FingerRoot>; children: Child }) => (
  <Box {...whole}>
    <WorldForFingers />
    <Box name="MainLeftBottomUI" left={0} bottom={0} />
    {/* The attack modes open over it. */}
    <TaskTeam left={10} top={158}>
      <HudPlate {...whole}>
        <TeamPanel {...whole} />
      </HudPlate>
    </TaskTeam>
    <PlayerPlate name="MainUserInfo">
      <State left={34} top={90} />
    </PlayerPlate>
    <MiniMap width={184} height={142} right={10} top={10} />
    <IconArea name="MainActivityArea" left={400} right={200} top={10} />
    <Offers flow="column" across="center" width={66} gap={18} right={256} top={306} />
    <GainsLine name="MainMsg" left={60} bottom={0} />
    <ChatStrip x={0} bottom={28} />
    <QuickItems name="MainQuickManu" right={392} bottom={24} />
    {children}
    <Box name="MainFoldMenus" active={false} right={0} bottom={20} width={0} height={0}>
      <MainFoldMenus />
    </Box>
    <MenuButtonM name="btnBag" right={10} top={166}>
      <BagWarning right={66} top={16} />
    </MenuButtonM>
    <MenuButtonM name="btnRole" right={10} top={250} />
    {/* On the lowest screens the skill wheel begins right below them. */}
    <Round name="btnSwitch0" icon="menu" text="菜单" row={0} column={1} click={on(root, 'onOpenMenu')}>
      <RedPointComp />
    </Round>
    <Round name="btnSwitch1" icon="exit" text="返回" row={0} column={1} click={on(root, 'onCloseMenu')} />
    <Round name="btnAutoFight" icon="auto" text="自动" row={1} column={1} click={on(root, 'onAuto')} />
    <Round
      name="rank"
      icon="ranking_normal"
      text="排行"
      row={1}
      column={1}
      click={on(root, 'onWindow', 'RankDlg')}
    />
    <Round name="shiqu" icon="pick" text="拾取" row={0} column={2} click={on(root, 'onPick')} />
    <Round name="shop" icon="market" text="商城" row={0} column={2} click={on(root, 'onWindow', 'ShopDlg')} />
    <EnemiesM name="targets" right={184} top={250} list={ENEMIES} />
    <ImprovementsM right={265} top={208} list={LISTS} />
    <AutoPlay bottom={100} />
    <HBox left={14} bottom={28} height={18} gap={10}>
      <Txt name="curTime" as="count" size={17} />
      <Txt name="pingTime" as="count" size={17} />
    </HBox>
    <Bubbles bottom={140} left={244} />
    <Clock bottom={48} />
    {/* Between the time that an event has left and what can be improved. */}
    <TopBanner left={366} right={325} top={206} />
    <NoticeBar bottom={236} />
  </Box>
);
