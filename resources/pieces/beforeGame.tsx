/** What the scenes before the game are made of. */

import type { Handler } from '#engine';
import { BusyBar } from '#src/boot/BusyBar';
import { FillScreen } from '#src/boot/FillScreen';
import { ConfirmView } from '#src/boot/zone/ConfirmView';
import { ErrorTips } from '#src/boot/zone/ErrorTips';
import { Turning } from '#src/boot/zone/Turning';
import {
  Box,
  type ButtonProps,
  color,
  HBox,
  legibleOnHud,
  MainButton,
  Pic,
  type PicProps,
  type Place,
  Popup,
  SecondButton,
  Shade,
  TipFrame,
  Txt,
  whole,
} from '#theme';

/** From the upper left corner of the landscape, as it was drawn. */
const At = ({ x = 0, y = 0, ...pic }: PicProps) => <Pic x={x - 960} y={455 - y} {...pic} />;

const Ridge = ({ i, top, height }: { i: number; top: number; height: number }) => (
  <Pic frame={`login/ridge-${i}`} left={0} right={0} top={top} height={height} />
);
const Mist = ({ top, opacity }: { top: number; opacity: number }) => (
  <Pic frame="login/mist" left={0} right={0} top={top} height={150} opacity={opacity} />
);
const Cloud = ({ opacity = 51, ...place }: PicProps) => (
  <At frame="login/cloud" opacity={opacity} {...place} />
);
const Crane = (place: PicProps) => <At frame="login/crane" {...place} />;

/** Over the sun of the landscape; whole on every screen. */
export const GameTitle = () => (
  <Box width={1920} height={910}>
    <FillScreen needed={780} />
    <Pic frame="login/title" y={123} />
  </Box>
);

/**
 * Mountains at dusk and the game's name, for the scenes before the game; dark at the foot, where the buttons stand.
 * Children of 1920 by 910 cover the mountains.
 */
export const Landscape = ({ title = true, children }: Pick<Place, 'children'> & { title?: boolean }) => (
  <>
    <Box name="landscape" width={1920} height={910}>
      <FillScreen />
      <Pic frame="login/sky" {...whole} />
      <Pic frame="login/stars" left={0} right={0} top={0} height={230} />
      <At frame="login/halo" x={960} y={318} size={1120} />
      <At frame="login/sun" x={960} y={312} size={472} />
      <Cloud x={264} y={125} scale={0.95} />
      <Cloud x={1680} y={114} />
      <Cloud x={544} y={180} scale={0.62} />
      <Cloud x={1329} y={451} scale={0.66} opacity={82} />
      <Cloud x={586} y={474} scale={0.72} opacity={82} />
      <Ridge i={1} top={400} height={330} />
      <Mist top={520} opacity={128} />
      <Ridge i={2} top={380} height={430} />
      <Mist top={610} opacity={140} />
      <Ridge i={3} top={490} height={400} />
      <Mist top={700} opacity={102} />
      <At frame="login/pagoda" x={624} y={612} scale={0.85} />
      <Ridge i={4} top={650} height={260} />
      <Crane x={642} y={328} scale={0.9} />
      <Crane x={587} y={364} scale={0.7} />
      <Crane x={1298} y={235} scale={0.8} />
      <Crane x={1346} y={265} scale={0.6} />
      <Pic frame="login/foot" left={0} right={0} bottom={0} height={410} />
      {children}
    </Box>
    {title && <GameTitle />}
  </>
);

/** The large button that begins something. */
export const StartButton = ({ text = '', ...button }: ButtonProps) => (
  <MainButton width={320} height={78} {...button}>
    <Txt as="popup-title" size={36} text={text} />
  </MainButton>
);

/** By which licence the game is run. */
export const Licence = ({ name }: { name: string }) => (
  <Txt
    name={name}
    as="note"
    size={legibleOnHud(15)}
    outline
    color={color.muted}
    align="center"
    width={900}
    bottom={22}
  />
);

/** The long bar at the foot of the screen, with a word on what it stands for. */
export const LoadingBar = ({ text }: { text: string }) => (
  <Box width={640} height={56} bottom={96}>
    <Txt name="word" as="strong" size={legibleOnHud(17)} outline text={text} top={0} />
    <Box name="progressBar" width={640} height={18} bottom={0}>
      <BusyBar />
      <Pic frame="common/track" {...whole} />
      <Pic name="bar" frame="common/bar-gold" fill="horizontal" left={2} right={2} top={2} bottom={2} />
    </Box>
  </Box>
);

/** What went wrong, for a moment in the middle of the screen. */
export const ErrorNote = ({ name = 'errorTipsNode' }) => (
  <Box name={name} active={false}>
    <ErrorTips />
    <TipFrame flow="row" padding={[14, 34]}>
      <Txt name="label" size={legibleOnHud(18)} />
    </TipFrame>
  </Box>
);

/** Waits for an answer; nothing else can be pressed. */
export const Busy = ({ name }: { name: string }) => (
  <Box name={name} active={false} blockInput={true} {...whole}>
    <Pic frame="common/spinner" y={-40}>
      <Turning />
    </Pic>
  </Box>
);

/** The click of its buttons answers the `ConfirmView`. */
export const Question = ({ name, click }: { name: string; click: Handler }) => (
  <Box name={name} active={false} {...whole}>
    <ConfirmView />
    <Shade />
    <Popup name="bg" title="提示" width={520} height={259} close={false}>
      <HBox name="Layout" bottom={24} gap={28} height={44}>
        <SecondButton name="btnCancel" text="取 消" width={150} click={click} />
        <MainButton name="btnOk" text="确 定" width={150} click={click} />
      </HBox>
      <Txt name="text" size={18} width={450} align="center" y={8} />
    </Popup>
  </Box>
);
