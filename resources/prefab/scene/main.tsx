/*
 * Puts together the main scene: the game's managers sit on the root node, and the visible layers
 * follow as its children. Two covers are defined here, one for entering the game and one for
 * travel between maps. Both keep their dark or loading content inactive at first, while MapCover
 * stays on an active node around its cover.
 */
import { AudioSource, Button, on } from '#engine';
import { LoadingUI } from '#src/boot/LoadingUI';
import { Main } from '#src/boot/Main';
import { MainManager } from '#src/boot/MainManager';
import { RunInBackground } from '#src/boot/RunInBackground';
import { ViewResize } from '#src/boot/ViewResize';
import { MouseComp } from '#src/play/MouseComp';
import { MapCover } from '#src/world/MapCover';
import { Box, color, legibleOnHud, Pic, Popup, Rich, Txt, whole } from '#theme';
import { PoolManager, WindowLayers } from '#ui';
import { Landscape, LoadingBar } from '../../pieces/beforeGame';
import { GuideSign } from '../../pieces/guide';
import { ItemMenu } from '../../pieces/itemMenu';
import { AttributeGains } from '../../pieces/messages';
import { World } from '../../pieces/world';

/** Covers everything until the player is in the game. */
const Loading = () => (
  <Box name="loading" active={false} blockInput={true} {...whole}>
    <LoadingUI />
    <Landscape>
      <Pic name="bgSprite" {...whole} />
    </Landscape>
    <LoadingBar text="正在进入九州…" />
    <Rich
      name="txtRefresh"
      as="note"
      size={legibleOnHud(15)}
      outline
      bottom={14}
      text="等待过久？ <color=#FFAC00>点击刷新</color>"
    >
      <Button click={on(LoadingUI, 'onRefresh')} />
    </Rich>
    <Rich name="txtGongYue" as="note" outline right={30} bottom={14} text="<color=#FFAC00>游戏公约</color>" />
    <Popup name="txFreeze" title="提示" close={false} y={-150}>
      <Txt text="账号被冻结，请联系客服" color={color.main} y={-27} />
    </Popup>
  </Box>
);

/** Covers the world while another map comes: dark at first, with a picture when it takes longer. */
const Journey = () => (
  <Box name="journey" {...whole}>
    <MapCover />
    <Box name="cover" active={false} {...whole}>
      <Pic frame="common/white" color="#0B0706" {...whole} />
      <Box name="picture" {...whole}>
        <Landscape title={false} />
        <LoadingBar text="" />
      </Box>
    </Box>
  </Box>
);

/**
 * Order is depth, since later siblings are drawn over earlier ones. Journey hides the world but
 * stays under the windows, menu and attribute gains; Loading comes last so that it covers them
 * all. The dusk picture reaches 20 past each edge of the screen.
 */
export default () => (
  <node>
    <ViewResize />
    <Main />
    <MouseComp />
    <AudioSource />
    <RunInBackground />
    <MainManager />
    <PoolManager />
    <World />
    <Journey />
    <Pic name="dusk" frame="others/dusk" left={-20} right={-20} top={-20} bottom={-20} />
    <WindowLayers>
      <GuideSign />
    </WindowLayers>
    <ItemMenu />
    <AttributeGains />
    <Loading />
  </node>
);
