/*
 * Fills the slots of the shared LevelsPage with a dressed figure, a side panel and a foot with
 * progress and purchase. Two classes work side by side: HunHuanView takes the presses in the foot,
 * while XuanBingView sits on the side panel and handles the button there by itself.
 */
import { Button, on } from '#engine';
import { HunHuanView } from '#src/commerce/HunHuanView';
import { XuanBingView } from '#src/commerce/XuanBingView';
import { UserModelComp } from '#src/world/dress/UserModelComp';
import { Bar, Box, HBox, MainButton, Panel, Pic, RedDot, Rich, Scroll, SecondButton } from '#theme';
import { UIEffectComp } from '#ui';
import { LevelsPage } from '../../pieces/levels';

/**
 * Width of the side panel. The page reserves 10 more for it, 260, and the text inside gets 250 -
 * 32 = 218, which matches the insets of 16 on both sides.
 */
const ASIDE = 250;

/**
 * The side panel ends at bottom 106, which is the foot height of 96 plus a gap of 10, so a change
 * of footHeight must be carried over by hand. The strip btn_hhlb has a Button but no frame of its
 * own.
 */
export default () => (
  <LevelsPage
    view={<HunHuanView />}
    link={
      <Box right={8} bottom={122} width={180} height={200}>
        <Pic frame="windows/stage-floor" width={180} height={43} bottom={0} />
        <Box name="wearer" bottom={22} scaleX={0.68} scaleY={0.68}>
          <UserModelComp />
        </Box>
      </Box>
    }
    footHeight={96}
    asideWidth={ASIDE + 10}
    aside={
      <Panel name="XuanBing" right={0} top={0} bottom={106} width={ASIDE}>
        <XuanBingView />
        <Pic name="img_name" frame="plan/xbzy_img1" top={10} />
        <Box name="effectNode" top={110}>
          <UIEffectComp />
        </Box>
        <Pic name="img_ad" frame="plan/xbzy_zs1" top={50} />
        <Scroll left={16} right={16} top={194} bottom={68} bar={null}>
          <Rich name="rich" width={ASIDE - 32} />
        </Scroll>
        <SecondButton name="rich_go" text="前往获取" bottom={14} click={on(XuanBingView, 'onGo')} />
      </Panel>
    }
    foot={
      <>
        <Rich name="desc1" left={20} top={16} />
        <Bar name="lingfuNumBar" left={20} bottom={16} width={320} text="" />
        <HBox name="btn_hhlb" left={370} height={52}>
          <Button click={on(HunHuanView, 'onPlan')} />
          <Rich name="btn_hhlb_rich" />
        </HBox>
        <MainButton name="buyBtn" text="购买" right={18} click={on(HunHuanView, 'onBuy')}>
          <RedDot />
        </MainButton>
      </>
    }
  />
);
