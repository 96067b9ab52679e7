/*
 * Lays out three sponsor cards side by side, each with its emblem, rights, rewards and a buy
 * button handled by the SponsorCard on that panel. The head of a card is arranged differently on
 * mobile, and the list of rights starts higher there. One bubble is shared by all three cards and
 * starts hidden.
 */
import { on } from '#engine';
import { SponsorCard, ZanzhuView } from '#src/commerce/ZanzhuView';
import { PlatformManager } from '#src/platform/PlatformManager';
import {
  Box,
  color,
  HBox,
  Item,
  MainButton,
  Panel,
  Pic,
  Rich,
  Scroll,
  Section,
  Txt,
  times,
  whole,
} from '#theme';

/**
 * Width of one card. With a gap of 13 the cards start at 0, 297 and 594, so the row ends at 878.
 */
const WIDTH = 284;

/** On a phone the name stands beside the emblem: below it all rights have room. */
const head = () =>
  PlatformManager.isMobileGame
    ? { emblem: { width: 90, height: 71, left: 16, top: 4 }, name: { left: 118, top: 22 }, rights: 74 }
    : { emblem: { width: 140, height: 111, top: 8 }, name: { top: 116 }, rights: 152 };

/**
 * The bubble is a child of the root, not of a card, so that it can be moved from one to another.
 * The button takes 20 + 150 of the 284, which leaves 114 beside it.
 */
export default () => (
  <Box {...whole}>
    <ZanzhuView />
    {times(3, (rank) => (
      <Panel name={`rank${rank}`} left={rank * (WIDTH + 13)} width={WIDTH} top={0} bottom={0}>
        <SponsorCard />
        <Pic name="img" frame={`vip/vip_img${rank}`} {...head().emblem} />
        <Txt name="txtName" as="headline" {...head().name} />
        <Scroll left={24} right={20} top={head().rights} bottom={184} bar={12}>
          <Rich name="list1" width={WIDTH - 44} />
        </Scroll>
        <Section text="赞助奖励" left={20} bottom={164} width={WIDTH - 40} />
        <HBox name="list2" left={20} bottom={94} gap={8}>
          <Item name="cell0" />
        </HBox>
        <Txt name="txtCoupon" as="note" color={color.good} left={20} bottom={68} />
        {/* The bubble swings beside it. */}
        <MainButton name="activeBtn" left={20} width={150} bottom={16} click={on(SponsorCard, 'onBuy')} />
      </Panel>
    ))}
    <Pic name="bubble" anchorX={0} active={false} />
  </Box>
);
