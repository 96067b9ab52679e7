/*
 * Builds a login screen with an account field, a list of servers to choose from, an error line and
 * a start button. Pressing enter in the field and clicking the button both lead to
 * LoginTest.onEnterGame, so there is a single way in. LoginTest receives its server entry as a
 * prop here.
 */
import { on, Toggle, ToggleGroup } from '#engine';
import { Ahead } from '#src/boot/ahead';
import { LoginTest } from '#src/boot/LoginTest';
import { SceneClock } from '#src/boot/SceneClock';
import { ViewResize } from '#src/boot/ViewResize';
import { Box, color, Grid, HudPlate, Input, Lamp, Pic, Txt, VBox, whole } from '#theme';
import { Landscape, StartButton } from '../../pieces/beforeGame';

/**
 * A selectable row whose Checkmark picture lies over Background and under the lamp and name. At
 * 256 wide, two of them and the gap of 8 fill the 520 of the list.
 */
const Server = () => (
  <Box name="svrNode" width={256} height={47}>
    <Toggle normal="common/row" swaps={true} />
    <Pic name="Background" {...whole} />
    <Pic name="Checkmark" frame="common/row-on" {...whole} />
    <Lamp left={10} />
    <Txt name="txtName" as="strong" left={42} />
  </Box>
);

export default () => (
  <node>
    <ViewResize />
    <SceneClock />
    <Ahead />
    <LoginTest testSvr={[{ name: '本机沙盒', ip: '10.0.2.2:9000', id: '1', status: 1, pid: 'rjquick' }]} />
    <Landscape />
    <VBox gap={14} across="center" bottom={40}>
      <HudPlate width={520} height={62}>
        <Txt as="strong" size={18} text="账号" left={22} color={color.second} />
        <Input
          name="txtAccount"
          width={420}
          left={82}
          placeholder="任意名称"
          maxLength={32}
          enter={on(LoginTest, 'onEnterGame')}
        />
      </HudPlate>
      <Grid name="svrList" width={520} gap={[8, 8]}>
        <ToggleGroup />
        <Server />
      </Grid>
      <Box width={520} height={24}>
        <Txt name="lbError" as="strong" outline color={color.notice} />
      </Box>
      <StartButton name="btnLogin" text="进入游戏" click={on(LoginTest, 'onEnterGame')} />
    </VBox>
  </node>
);
