import { on } from '#engine';
import type { Child } from '#jsx/jsx-runtime';
import { CodeView } from '#src/portals/CodeView';
import { FollowDlg } from '#src/portals/FollowDlg';
import { GiftsView } from '#src/portals/GiftsView';
import { GiftView } from '#src/portals/GiftView';
import type { giftLists } from '#src/portals/giftLists';
import type { PageDlg } from '#src/portals/PageDlg';
import { PortalDlg } from '#src/portals/PortalDlg';
import type { HubPage } from '#src/ui/HubDialog';
import { RedPointId } from '#src/ui/reddots/RedPointId';
import {
  Body,
  ClaimButton,
  Footer,
  HBox,
  Hub,
  Input,
  Item,
  MainButton,
  Panel,
  Pic,
  SecondButton,
  Txt,
  Window,
  whole,
} from '#theme';
import { RewardsPage } from './rewards';

interface GiftPageProps {
  /** A row of `gifts`, and its name. */
  gift?: GiftView['gift'];
  title?: string;
  view?: typeof GiftView;
}

/** One gift of a portal: what it holds, and its button. */
export const GiftPage = ({ gift, title, view: View = GiftView }: GiftPageProps) => (
  <RewardsPage view={<View {...{ gift, title }} />}>
    <Panel {...whole}>
      <Txt as="section" text="礼包内容" y={112} />
      <HBox y={20} gap={22}>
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
  dialog: Dialog,
  children,
}: {
  title: string;
  dialog: typeof PageDlg;
  children: Child;
}) => (
  <Window title={title} width={926} height={600}>
    <Dialog />
    <Body footer={false}>{children}</Body>
  </Window>
);

/** Where players can follow a portal: its code stands in the picture. */
export const FollowWindow = (props: { picture: string; copies?: boolean }) => (
  <Window title="关注有礼" width={608} height={props.copies ? 500 : 434}>
    <FollowDlg {...props} />
    <Pic name="bg1" left={24} right={24} top={80} height={330} />
    <Footer>
      <MainButton name="btn" text="复制公众号" click={on(FollowDlg, 'onCopy')} />
    </Footer>
  </Window>
);
