/*
 * Lays out the scene where the player picks a server and enters the game. A scenery node holds the
 * background and lanterns; a ui node holds the controls, followed by the server, notice and
 * document overlays, which start inactive. Clicks throughout go to one method of ZoneServer, while
 * the toggles report to ServerChoice, NoticeView or ZoneServer by methods of their own. Lists hold
 * a single sample row beside a List instead of one row per server or notice.
 */
import { AudioSource, Button, on, Sprite, ToggleGroup, WebView } from '#engine';
import { Ahead } from '#src/boot/ahead';
import { FillScreen } from '#src/boot/FillScreen';
import { SceneClock } from '#src/boot/SceneClock';
import { ViewResize } from '#src/boot/ViewResize';
import { BigScreen } from '#src/boot/zone/BigScreen';
import { NoticeView } from '#src/boot/zone/NoticeView';
import { Rising } from '#src/boot/zone/Rising';
import { ServerChoice } from '#src/boot/zone/ServerChoice';
import { StatementView } from '#src/boot/zone/StatementView';
import { ZoneServer } from '#src/boot/zone/ZoneServer';
import {
  Box,
  CheckBox,
  CloseButton,
  color,
  HBox,
  MainButton,
  Medal,
  Panel,
  Pic,
  PicButton,
  type PicProps,
  type Place,
  Popup,
  Rich,
  Row,
  Scroll,
  Shade,
  SideTab,
  Txt,
  VBox,
  whole,
} from '#theme';
import { List, MyRichText, TouchSize } from '#ui';
import {
  Busy,
  ErrorNote,
  GameTitle,
  Landscape,
  Licence,
  Question,
  StartButton,
} from '../../pieces/beforeGame';

/**
 * One handler serves the enter button, server rows, corner medals and close buttons. The reference
 * carries no argument, so it doesn't tell onClick which control was pressed; what differs here is
 * the node, such as btnEnter or svrBtnClose.
 */
const click = on(ZoneServer, 'onClick');

/** Place, size in hundredths, speed. */
const lanterns = [
  [-250, 390, 30, 5],
  [600, 340, 34, 5],
  [-640, 250, 40, 6],
  [470, 130, 46, 7],
  [-370, 40, 48, 7],
  [860, 170, 58, 8],
  [-830, -40, 66, 9],
  [330, -330, 74, 11],
  [730, -90, 96, 13],
  [-520, -240, 110, 15],
  [-900, 330, 84, 12],
] as const;

/**
 * Size drives both scale and opacity, and speed grows with size in the table, so small lanterns
 * look dim, slow and far away. Size 30 gives scale 0.3 and opacity 150; size 110 gives 1.1 and
 * 230. A size above 135 would push opacity past 255.
 */
const Lanterns = () =>
  lanterns.map(([x, y, size, speed]) => (
    <Pic frame="zoneServer/lantern" x={x} y={y} scale={size / 100} opacity={120 + size}>
      <Rising speed={speed} />
    </Pic>
  ));

/**
 * The dot is appended to the frame name, so '0' selects zoneServer/zonesvr_dot0 and leaving it out
 * selects the name without a suffix. The legend in Servers labels '1' as new and '0' as under
 * maintenance. The remaining props are spread last, which lets ChosenServer raise the size from 16
 * to 18.
 */
const Lamp = ({ dot = '', ...place }: PicProps & { dot?: string }) => (
  <Pic name="imgStatus" frame={`zoneServer/zonesvr_dot${dot}`} size={16} {...place} />
);

/**
 * Placement props come after the default width, so the two recent-login rows shrink from 282 to
 * 218 while the main list keeps 282.
 */
const ServerRow = (place: Place) => (
  <Row name="svrItem" width={282} height={47} {...place}>
    <Button click={click} />
    <Lamp left={12} />
    <Txt name="name" as="strong" left={38} />
  </Row>
);

/**
 * Its lamp and label have the same node names as those in ServerRow, imgStatus and name, so a
 * rename has to cover both. The lamp starts on the '0' dot.
 */
const ChosenServer = () => (
  <Box name="lastServer" width={520} height={62}>
    <Sprite frame="common/hud" />
    <Button click={click} />
    <Lamp dot="0" left={22} size={18} />
    <Txt name="name" as="strong" size={21} left={52} />
    <Txt text="点击换服" size={17} color={color.section} right={42} />
    <Pic frame="common/chevron" color={color.section} right={20} />
  </Box>
);

/**
 * The two links name their handler inside the markup string, with param 0 for the user agreement
 * and 1 for the privacy policy. The type checker can't see _onRichClick there, so a rename must be
 * made by hand. The checkbox reports separately, through agreeToggleEvent.
 */
const Agreement = () => (
  <HBox name="yinsiNode" gap={2} height={40}>
    <CheckBox name="agreeToggle" text="我已详细阅读并同意" check={on(ZoneServer, 'agreeToggleEvent')} />
    <Rich
      name="statement"
      kind={MyRichText}
      outline
      color={color.second}
      text="<color=#FFAC00><on click='_onRichClick' param='0'>《用户协议》</on></color> 和 <color=#FFAC00><on click='_onRichClick' param='1'>《隐私政策》</on></color>"
    />
  </HBox>
);

/**
 * The txtNone line and the lastLogin row overlap, at tops 100 and 92, so just one of them should
 * be visible at a time. The left list ends at 18 + 136 = 154 and the right one starts at 162,
 * which leaves 8 between them. The popup's own close button is turned off in favour of
 * svrBtnClose, whose click goes to ZoneServer.
 */
const Servers = () => (
  <Box name="selectedServerNode" active={false} {...whole}>
    <ServerChoice />
    <Shade name="shade" />
    <Popup name="panel" title="选择服务器" width={480} height={620} close={false}>
      <Txt as="section" text="最近登录" left={20} top={64} />
      <Txt name="txtNone" as="note" color={color.muted} text="还没有登录过的服务器" left={20} top={100} />
      <HBox name="lastLogin" left={18} top={92} gap={8}>
        <ServerRow width={218} />
        <ServerRow width={218} />
      </HBox>
      <Scroll name="svrList1" left={18} top={154} width={136} bottom={58} gap={6} bar={null}>
        <ToggleGroup check={on(ServerChoice, 'svrToggleEvents')} />
        <List />
        <SideTab width={136} height={47} />
      </Scroll>
      <Scroll name="svrList2" left={162} right={30} top={154} bottom={58} gap={6} bar={12}>
        <List />
        <ServerRow />
      </Scroll>
      <HBox bottom={18} gap={24} height={26}>
        {[
          ['1', '新服'],
          ['', '火爆'],
          ['0', '维护'],
        ].map(([dot, text]) => (
          <HBox gap={6}>
            <Lamp dot={dot} />
            <Txt as="note" text={text} />
          </HBox>
        ))}
      </HBox>
      <CloseButton name="svrBtnClose" size={36} click={click} />
    </Popup>
  </Box>
);

/**
 * The text width of 304 is fitted by hand: the panel is 526 - 166 - 18 = 342 wide, and the
 * scroll's margins of 16 and 20 leave 306. Both the confirm button and the close button use the
 * shared click handler.
 */
const Notices = () => (
  <Box name="noticeNode" active={false} {...whole}>
    <NoticeView side={-1} />
    <Shade name="shade" />
    <Popup name="panel" title="公告通知" width={526} height={560} close={false}>
      <Scroll name="noticeList1" left={18} top={68} width={140} bottom={84} gap={6} bar={null}>
        <ToggleGroup check={on(NoticeView, 'noticeToggleEvents')} />
        <List />
        <SideTab width={140} height={47} />
      </Scroll>
      <Panel left={166} right={18} top={68} bottom={84}>
        <Scroll left={16} right={20} top={14} bottom={14} bar={12}>
          <Rich name="noticeRich" kind={MyRichText} size={17} width={304} align="left" color={color.second} />
        </Scroll>
      </Panel>
      <MainButton name="noticeBtnOk" text="知道了" width={150} bottom={22} click={click} />
      <CloseButton name="noticeBtnClose" size={36} click={click} />
    </Popup>
  </Box>
);

/**
 * A web view and a rich-text list fill the same panel, so they are alternatives for showing the
 * text and need to be switched by their node names. The busy sign is listed after both so that it
 * can cover either.
 */
const Document = () => (
  <Box name="statementNode" active={false} {...whole}>
    <StatementView />
    <Shade />
    <Popup title="用户协议" width={860} height={640} close={false}>
      <Panel left={22} right={22} top={68} bottom={22}>
        <Pic name="whiteBg" frame="common/white" {...whole} />
        <Box name="WebView" left={2} right={2} top={2} bottom={2}>
          <WebView />
        </Box>
        <Scroll name="list" left={20} right={26} top={16} bottom={16}>
          <Rich name="rich" kind={MyRichText} width={760} align="left" />
        </Scroll>
        <Busy name="busy" />
      </Panel>
      <CloseButton name="statementBtnClose" size={36} click={click} />
    </Popup>
  </Box>
);

/**
 * Sibling order is stacking order, so the overlays follow the ordinary controls, and the question,
 * error note and loading sign come last to stay on top. Landscape is told to leave out its title
 * because GameTitle is placed separately, outside the scenery node.
 */
export default () => (
  <node>
    <ViewResize />
    <SceneClock />
    <Ahead />
    <AudioSource />
    <ZoneServer />
    <Box name="scenery">
      <Landscape title={false} />
      <Pic name="bg">
        <FillScreen />
      </Pic>
      <Lanterns />
    </Box>
    <GameTitle />
    <Box name="ui">
      <BigScreen />
      <VBox bottom={88} gap={18} across="center">
        <TouchSize by={1.2} />
        <ChosenServer />
        <StartButton name="btnEnter" text="进入游戏" click={click} />
        <Agreement />
      </VBox>
      <Licence name="txtBanHao" />
      <Txt name="gameVer" as="note" outline color={color.muted} right={20} bottom={16} />
      <Box name="alertYear" width={70} height={76} left={24} top={24}>
        <PicButton name="tips16" frame="zoneServer/age" {...whole} click={click} />
      </Box>
      <HBox name="topRightNode" right={28} top={24} gap={18} height={84}>
        <Medal name="btnFix" icon="icons/menu-refresh" enamel="lacquer" text="修复" click={click} />
        <Medal name="btnNotice" icon="icons/menu-mail" enamel="lacquer" text="公告" click={click} />
      </HBox>
      <Notices />
      <Servers />
      <Document />
      <Question name="alertNode" click={click} />
      <ErrorNote />
      <Busy name="loadingNode" />
    </Box>
  </node>
);
