import { on } from '#engine';
import { NativeLogin } from '#src/boot/NativeLogin';
import { SceneClock } from '#src/boot/SceneClock';
import { ViewResize } from '#src/boot/ViewResize';
import { Box, color, legibleOnHud, Txt } from '#theme';
import { Landscape, StartButton } from '../../pieces/beforeGame';

export default () => (
  <node>
    <ViewResize />
    <SceneClock />
    <NativeLogin />
    <Landscape />
    <Txt
      name="banhao"
      as="note"
      size={legibleOnHud(15)}
      outline
      color={color.second}
      align="center"
      width={900}
      bottom={24}
    />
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
