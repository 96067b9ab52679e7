/*
 * Builds a dated poster page with a grid of flip cards, a count line and a rewards button. A press
 * on a card's back goes to the FlipCard of that card, while the rewards button calls the page's
 * view. The card size is picked once, when the module loads.
 */
import { Button, on } from '#engine';
import { ChunJieFanPaiView, FlipCard } from '#src/activities/draws/ChunJieFanPaiView';
import { PlatformManager } from '#src/platform/PlatformManager';
import { Box, color, HBox, Item, Pic, Scroll, SecondButton, Txt, whole } from '#theme';
import { List } from '#ui';
import { MARGIN, PosterPage } from '../../../pieces/draws';

/** Two rows of them are seen. */
const [WIDTH, HEIGHT] = PlatformManager.isMobileGame ? [94, 128] : [108, 148];

/**
 * Face, item and edge start inactive, so a card first shows its back. The second gap follows the
 * card width: 108 × 0.28 = 30.24, or 94 × 0.28 = 26.32 on mobile.
 */
export default () => (
  <PosterPage dated view={<ChunJieFanPaiView />}>
    <Scroll
      name="getGiftList"
      left={MARGIN}
      right={MARGIN}
      top={154}
      bottom={74}
      flow="grid"
      gap={[8, WIDTH * 0.28]}
      bar={10}
    >
      <List />
      <Box width={WIDTH} height={HEIGHT}>
        <FlipCard />
        <Pic name="face" frame="flip/front" {...whole} active={false} />
        <Item name="ItemCell" active={false} />
        <Pic name="back" frame="flip/back" width={WIDTH} height={HEIGHT}>
          <Button click={on(FlipCard, 'onTurn')} />
        </Pic>
        <Pic name="edge" frame="flip/edge" height={HEIGHT * 1.1} width={HEIGHT * 0.7} active={false} />
        <Box name="nodeffect" />
      </Box>
    </Scroll>
    <HBox left={MARGIN} bottom={22} height={44} gap={8}>
      <Txt text="剩余翻牌次数" outline color={color.second} />
      <Txt name="txt_count" as="headline" outline />
    </HBox>
    <SecondButton
      name="btngo"
      text="奖励一览"
      right={24}
      bottom={22}
      click={on(ChunJieFanPaiView, 'onRewards')}
    />
  </PosterPage>
);
