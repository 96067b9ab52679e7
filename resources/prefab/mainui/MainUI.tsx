import { on } from '#engine';
import { MainBottomCenter } from '#src/hud/MainBottomCenter';
import { MainRightBottomUI } from '#src/hud/MainRightBottomUI';
import { MainUI } from '#src/hud/MainUI';
import { MenuBoxes } from '#src/hud/MenuBoxes';
import { Box, Caption, Haze, HBox, Medal, VBox, whole } from '#theme';
import { DialogLayer } from '#ui';
import { ChatPanel } from '../../pieces/chat';
import {
  AutoPlay,
  BagWarning,
  Bubbles,
  Clock,
  Experience,
  IconArea,
  Improvements,
  LogLines,
  MiniMap,
  Offers,
  PlayerPlate,
} from '../../pieces/mainui';
import { WorldForMouse } from '../../pieces/mapInput';
import { NoticeBar, TopBanner } from '../../pieces/messages';
import { KeyCells } from '../../pieces/quickCells';
import { Shields } from '../../pieces/shields';
import { Enemies, State } from '../../pieces/targets';
import { TeamPanel } from '../../pieces/team';
import { TaskTrack, VipPanel } from '../../pieces/tracker';

/** Where the left column begins, and what the chat takes below it. */
const [COLUMN, CHAT] = [246, 262];

/** Every panel of the main interface has its place here, from the world upward. */
export default () => (
  <Box {...whole}>
    <MainUI level={DialogLayer.Bottom} canEsc={false} click2Top={false} />
    <WorldForMouse />
    <VBox left={12} top={COLUMN}>
      <TeamPanel hidesAlone width={270} height={290} />
      <VipPanel others={COLUMN + CHAT} />
    </VBox>
    <PlayerPlate name="MainLeftTopUI">
      <Offers left={12} top={168} height={56}>
        <Improvements />
      </Offers>
      <State left={34} top={90} />
    </PlayerPlate>
    <MiniMap width={222} height={190} right={12} top={12} />
    <IconArea name="MainRightActiveIconUI" left={420} right={240} top={12} />
    <TaskTrack right={12} top={236} />
    <Box name="MainRightBottomUI" right={12} bottom={200} width={300} height={130}>
      <MainRightBottomUI />
      <LogLines across="end" right={0} bottom={0} />
    </Box>
    <Box name="MainBottomCenter" left={0} right={0} bottom={0} height={100}>
      <MainBottomCenter />
      <Box name="quick" width={782} bottom={0} height={100}>
        <KeyCells name="quickCells" bottom={22} />
        <Medal
          name="btn_guaji"
          size={46}
          enamel="lacquer"
          icon="mainui/menu-auto"
          right={4}
          bottom={118}
          click={on(MainBottomCenter, 'onAuto')}
        >
          <Caption text="自动" y={-32} grip />
        </Medal>
        <AutoPlay bottom={112} x={90} />
      </Box>
      <Box name="menus" right={12} bottom={22} width={420} height={140}>
        <MenuBoxes />
        {['boxBtn0', 'boxBtn1'].map((name, i) => (
          <HBox name={name} right={0} bottom={74 * i} height={66} gap={2}>
            <Haze name="haze" active={false} />
          </HBox>
        ))}
      </Box>
      <BagWarning right={12} bottom={166} />
      <Enemies name="enemies" x={299} bottom={113} />
      <Experience decimals={2} />
    </Box>
    <ChatPanel left={12} bottom={24} />
    <Shields right={12} top={206} />
    <Bubbles bottom={116} x={-391} />
    <Clock bottom={0} />
    <TopBanner top={208} />
    <NoticeBar name="notices" bottom={150} />
  </Box>
);
