/*
 * Builds the page for `LieMingLevelView`: a wheel of twelve holes on the left, six page tabs and a
 * bag of four columns on the right, and a row of actions along the bottom. The view sits on the
 * root box, and the holes, tabs and bag cells carry names or row components of their own. Presses
 * on the tabs, the rise button and the footer go to the view's methods through `on`. The blocks
 * share a few measures, so a change to one of them moves its neighbours as well.
 */
import { Button, on } from '#engine';
import { FateBagCell, FateHole } from '#src/fates/cells';
import { LieMingLevelView } from '#src/fates/LieMingLevelView';
import { PlatformManager } from '#src/platform/PlatformManager';
import {
  Box,
  Footer,
  HBox,
  MainButton,
  Panel,
  Pic,
  RedDot,
  Rich,
  Scroll,
  SecondButton,
  Txt,
  times,
  VBox,
  whole,
} from '#theme';
import { AUTO_EVENT_TYPE, List, TipsComp, UIEffectComp } from '#ui';
import { FateCell } from '../../pieces/fates';

/**
 * Width of the left column. The bag panel and the tabs both start at WHEEL + 16 = 406, so they
 * stay in line with each other when it changes.
 */
const WHEEL = 390;
/** From its middle to the holes: the picture has them there, too. */
const RADIUS = 156;

/**
 * One place on the wheel, found by its name `hole0` to `hole11`. The ring, the lock and the plus
 * sign start inactive, so a fresh hole shows none of these states until one is switched on.
 */
const Hole = ({ index }: { index: number }) => {
  // Index 0 is at the top and the rest follow clockwise, because x takes the sine and y the
  // cosine. Index 3 gives a quarter turn: x = 156, y = 0, the rightmost hole.
  const turn = (index / 12) * 2 * Math.PI;
  // Read while the hole is built: on mobile its tip gets NO_AUTO, elsewhere AUTO.
  const { isMobileGame } = PlatformManager;
  return (
    <Box name={`hole${index}`} width={58} height={58} x={Math.sin(turn) * RADIUS} y={Math.cos(turn) * RADIUS}>
      <FateHole />
      <TipsComp autoReg={isMobileGame ? AUTO_EVENT_TYPE.NO_AUTO : AUTO_EVENT_TYPE.AUTO} />
      <Pic name="chosen" frame="fates/ring" active={false} />
      <Pic name="closed" frame="common/cell-lock" size={46} active={false} />
      <Pic name="add" frame="common/plus-sign" size={26} active={false} />
      <FateCell name="cell" size={58} ground={false} acts />
      <RedDot name="dot" right={-3} top={-3} />
      <Box name="effect">
        <UIEffectComp />
      </Box>
    </Box>
  );
};

/** Fingers need more. */
const tabHeight = () => (PlatformManager.isMobileGame ? 50 : 44);

/**
 * `tabHeight()` is used twice, as the height of the tabs and as the top of the bag panel, so the
 * panel begins just where the tabs end. The wheel and the panel both stop 62 above the bottom,
 * which leaves that strip to the footer. Tabs count from 0 in their names and in the click
 * argument but from 1 in their text: `page0` reads "1" and passes 0.
 */
export default () => (
  <Box {...whole}>
    <LieMingLevelView />
    <Box left={0} top={0} bottom={62} width={WHEEL}>
      <Pic frame="fates/wheel">
        <VBox gap={8} across="center">
          <Txt name="txtName" as="headline" size={21} />
          <Rich name="txtExp" as="note" />
          <MainButton name="btnRise" text="升级" small click={on(LieMingLevelView, 'onRise')}>
            <RedDot name="dotRise" />
          </MainButton>
        </VBox>
        {times(12, (i) => (
          <Hole index={i} />
        ))}
      </Pic>
    </Box>
    <Panel left={WHEEL + 16} right={0} top={tabHeight()} bottom={62}>
      <Scroll name="bag" left={12} right={10} top={12} bottom={46} columns={4} gap={[24, 6]} bar={4}>
        <List />
        <Box name="star" height={84}>
          <FateBagCell />
          <FateCell name="cell" size={76} acts />
        </Box>
      </Scroll>
      <HBox left={16} bottom={10} gap={8}>
        <Txt text="背包" as="note" />
        <Txt name="txtCount" as="strong" />
      </HBox>
      <HBox right={16} bottom={8} gap={6}>
        <Pic name="essence" frame="fates/essence">
          <TipsComp />
        </Pic>
        <Txt name="txtEssence" as="strong" />
      </HBox>
    </Panel>
    <HBox left={WHEEL + 16} top={0} gap={4}>
      {times(6, (i) => (
        <Box name={`page${i}`} width={73} height={tabHeight()}>
          <Button click={on(LieMingLevelView, 'handleClickPageBtn', i)} />
          <Pic frame="common/tab-h" {...whole} />
          <Pic name="selectedFlag" frame="common/tab-h-on" {...whole} active={false} />
          <Txt name="txt" as="tab" text={i + 1} />
          <Pic name="lock" frame="common/cell-lock" size={40} active={false} />
        </Box>
      ))}
    </HBox>
    <Footer left={0} right={0} bottom={0}>
      <HBox left={0}>
        <SecondButton text="规则" small click={on(LieMingLevelView, 'onHelp')} />
      </HBox>
      <SecondButton name="btnTidy" text="整理" click={on(LieMingLevelView, 'onTidy')} />
      <SecondButton name="btnDevour" text="一键吞噬" click={on(LieMingLevelView, 'onDevourAll')} />
      <SecondButton text="兑换" click={on(LieMingLevelView, 'onExchange')} />
      <MainButton text="猎命" click={on(LieMingLevelView, 'onHunt')} />
    </Footer>
  </Box>
);
