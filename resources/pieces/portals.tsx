/*
 * Builds the windows and pages in which portals hand out their gifts. A page wraps a view in
 * `RewardsPage`, and a window puts its dialog component beside the body that holds such pages.
 * Props go to the view or the dialog, while clicks return through `on` to a method of a class, so
 * class and method names must stay in step with the bindings here. `PortalHub` differs: its pages
 * are plain data that name their views by string.
 */
import { on } from '#engine';
import type { Child } from '#jsx/jsx-runtime';
import { CodeView } from '#src/portals/CodeView';
import { FollowDlg } from '#src/portals/FollowDlg';
import { GiftsView } from '#src/portals/GiftsView';
import { GiftView } from '#src/portals/GiftView';
import type { giftLists } from '#src/portals/giftLists';
import { MemberDlg } from '#src/portals/MemberDlg';
import type { PageDlg } from '#src/portals/PageDlg';
import { PictureRow } from '#src/portals/PictureRow';
import { PortalDlg } from '#src/portals/PortalDlg';
import { QqDlg, QqTab, QqView } from '#src/portals/QqDlg';
import type { HubPage } from '#src/ui/HubDialog';
import { RewardRow } from '#src/ui/RewardRow';
import { RedPointId } from '#src/ui/reddots/RedPointId';
import {
  Body,
  Box,
  ClaimButton,
  color,
  Footer,
  HBox,
  Hub,
  Input,
  Item,
  MainButton,
  Painting,
  Panel,
  Pic,
  Rich,
  Row,
  SecondButton,
  Shine,
  size,
  TopTabs,
  Txt,
  VBox,
  Window,
  whole,
} from '#theme';
import { RewardList, RewardsPage } from './rewards';
import { WoodTabs } from './workshop';

/**
 * Both `gift` and `title` may be left out and then reach the view as undefined. The gift's type is
 * read from the field of `GiftView`, so the two cannot drift apart.
 */
interface GiftPageProps {
  /** A row of `gifts`, and its name. */
  gift?: GiftView['gift'];
  /**
   * Only handed to the view; the heading drawn on the panel is fixed.
   */
  title?: string;
  /**
   * The class itself, not an element. The claim button stays bound to `onTake` of `GiftView`
   * whichever class is given, so a substitute should extend it.
   */
  view?: typeof GiftView;
}

/** One gift of a portal: what it holds, and its button. */
export const GiftPage = ({ gift, title, view: View = GiftView }: GiftPageProps) => (
  <RewardsPage view={<View gift={gift} title={title} />}>
    <Panel {...whole}>
      <Shine />
      <Txt as="section" text="礼包内容" top={20} />
      <HBox gap={22}>
        <Item name="cell0" size={104} />
      </HBox>
      <ClaimButton name="claim" right={24} bottom={24} click={on(GiftView, 'onTake')} />
    </Panel>
  </RewardsPage>
);

/** A list of them, from `giftLists`. */
export const GiftsPage = (props: { list: keyof typeof giftLists; title: string; picture?: string }) => (
  <RewardsPage view={<GiftsView {...props} />} />
);

/** What most portals have: a gift for who comes through their own program, and two lists. */
export const portalPages = (first: string): readonly HubPage[] => [
  { view: 'PlatHeziView', title: first, icon: 'activity-gift', dots: [RedPointId.pubhezi] },
  { view: 'PlatLoginView', title: '登录礼包', icon: 'activity-flag', dots: [RedPointId.publoginday] },
  { view: 'PlatRoleLvView', title: '等级礼包', icon: 'activity-laurels', dots: [RedPointId.pubRoleLv] },
];

/** Their window, with the way to the program. */
export const PortalHub = ({ pages }: { pages: readonly HubPage[] }) => (
  <Hub dialog={PortalDlg} pages={pages}>
    <SecondButton
      name="btnDown"
      text="下载客户端"
      left={40}
      bottom={28}
      click={on(PortalDlg, 'onDownload')}
    />
  </Hub>
);

/** Takes a code that the portal's account has told. */
export const CodePage = () => (
  <RewardsPage view={<CodeView />}>
    <Panel {...whole}>
      <Shine y={64} />
      <Item name="cell" size={104} y={64} />
      <HBox y={-36} gap={12}>
        <Txt text="礼包码" />
        <Input
          name="yqmEdit"
          width={330}
          placeholder="请输入公众号回复的礼包码"
          enter={on(CodeView, 'onTake')}
        />
      </HBox>
      <MainButton name="btnget" text="领取奖励" right={24} bottom={24} click={on(CodeView, 'onTake')} />
    </Panel>
  </RewardsPage>
);

/** A window with one of these pages. */
export const PageWindow = ({
  title,
  height = 600,
  dialog: Dialog,
  children,
}: {
  title: string;
  /**
   * The width is fixed at 926; only the height varies.
   */
  height?: number;
  /**
   * Rendered without props, so a class given here must manage without them. It is renamed to
   * `Dialog` because JSX takes a tag in lower case for a built-in element.
   */
  dialog: typeof PageDlg;
  children: Child;
}) => (
  <Window title={title} width={926} height={height}>
    <Dialog />
    <Body footer={false}>{children}</Body>
  </Window>
);

/** Where players can follow a portal: its code stands in the picture. */
export const FollowWindow = (props: { picture: string; copies?: boolean }) => (
  <Window title="关注有礼" width={608} height={props.copies ? 500 : 434}>
    <FollowDlg {...props} />
    <Painting name="bg1" left={24} right={24} top={80} height={330} />
    <Footer>
      <MainButton name="btn" text="复制公众号" click={on(FollowDlg, 'onCopy')} />
    </Footer>
  </Window>
);

/** A tab for each list of what members get. */
export const MemberWindow = ({
  title,
  picture,
  lists,
  first,
}: {
  /**
   * Used twice: on the window and for the `GiftsView` inside.
   */
  title: string;
  picture: string;
  /**
   * Caption of the tab for each list. Keys go to `MemberDlg` and values to the tabs; both come out
   * in the same order, so the second tab belongs to the second list. Leave an unwanted list out: a
   * key set to undefined would still count.
   */
  lists: Partial<Record<keyof typeof giftLists, string>>;
  /**
   * Passed on to `MemberDlg` as it is; no default is set here.
   */
  first?: number;
}) => (
  <Window title={title} width={926} height={720}>
    <MemberDlg lists={Object.keys(lists) as (keyof typeof giftLists)[]} first={first} />
    <TopTabs name="tabs" tabs={Object.values(lists)} left={24} top={76} tabWidth={124} />
    <HBox right={24} top={78} gap={10}>
      <SecondButton name="goLbl" text="会员特权" small click={on(MemberDlg, 'onRights')} />
      <SecondButton name="btnOpenLink" text="开通会员" small click={on(MemberDlg, 'onJoin')} />
    </HBox>
    <Body top={124} footer={false}>
      <RewardsPage view={<GiftsView title={title} picture={picture} />}>
        <PictureRewards />
      </RewardsPage>
    </Body>
  </Window>
);

/** Gifts of QQ: a menu, and beside it one gift or a list of them. */
export const QqWindow = ({ title, side }: { title: string; side: QqDlg['side'] }) => (
  <Window {...size.hub} title={title}>
    <QqDlg side={side} />
    <WoodTabs name="leftList" sign="icons/activity-gift" bottom={86}>
      <QqTab />
    </WoodTabs>
    <HBox right={24} bottom={24} height={50} gap={12}>
      {[0, 1].map((i) => (
        <SecondButton name={`btn${i}`} click={on(QqDlg, 'onButton', i)} width={150} />
      ))}
    </HBox>
    <Body name="page" left={218}>
      <RewardsPage view={<QqView />}>
        <BigReward />
        <Box name="rewards" {...whole}>
          <PictureRewards />
        </Box>
      </RewardsPage>
    </Body>
  </Window>
);

/** On a low screen the button stands below the last thing. */
const RAISED = 12;

/** A single reward that fills its place. */
const BigReward = () => (
  <Panel name="gift" {...whole}>
    <RewardRow />
    <Box name="lit" />
    <Shine y={RAISED} />
    <VBox top={20} across="center">
      <Rich name="txtText" as="section" />
      <Txt name="txtNote" as="note" />
    </VBox>
    <HBox name="cells" gap={22} y={RAISED}>
      <Item name="cell0" size={104} />
    </HBox>
    <ClaimButton name="claim" right={24} bottom={24} click={on(RewardRow, 'onTake')} />
  </Panel>
);

/**
 * Shared by `MemberWindow` and `QqWindow`. In the latter it lies in the box "rewards", over the
 * same area as `BigReward`.
 */
const PictureRewards = () => (
  <RewardList {...whole}>
    <PictureReward />
  </RewardList>
);

/**
 * The cells begin at 322. Text alone runs from 18 to 308 and the picture alone ends at 188, but
 * side by side they would reach 494, so a row has room for one of them. The node names match those
 * in `BigReward`, and the button is bound to `RewardRow` although the row carries a `PictureRow`:
 * keep both in step.
 */
const PictureReward = () => (
  <Row height={98}>
    <PictureRow />
    <Pic name="lit" frame="common/row-on" {...whole} active={false} />
    <HBox left={18} gap={16}>
      <Pic name="picture" width={170} height={48} />
      <VBox gap={2} width={290}>
        <Rich name="txtText" width={290} />
        <Txt name="txtNote" as="note" color={color.second} />
      </VBox>
    </HBox>
    <HBox name="cells" left={322} gap={6}>
      <Item name="cell0" size={60} />
    </HBox>
    <ClaimButton name="claim" right={16} click={on(RewardRow, 'onTake')} />
  </Row>
);
