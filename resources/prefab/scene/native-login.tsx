/*
 * Lays out the login screen of NativeLogin: landscape, licence and one start button. A click on
 * the button calls logIn on the NativeLogin component, which sits on the root node beside the
 * clock and the resize handling.
 */
import { on } from '#engine';
import { NativeLogin } from '#src/boot/NativeLogin';
import { SceneClock } from '#src/boot/SceneClock';
import { ViewResize } from '#src/boot/ViewResize';
import { Box } from '#theme';
import { Landscape, Licence, StartButton } from '../../pieces/beforeGame';

export default () => (
  <node>
    <ViewResize />
    <SceneClock />
    <NativeLogin />
    <Landscape />
    <Licence name="banhao" />
    <Box name="loginNode" width={320} height={78} bottom={190}>
      <StartButton name="btnLogin" text="登 录" click={on(NativeLogin, 'logIn')} />
    </Box>
    <Box name="loadingView" />
    <Box name="confirmView" />
    <Box name="errorTipsView" />
    <Box name="yinsiNode" />
    <Box name="yinsiView" />
    <Box name="rightAgeSign" />
  </node>
);
