/*
 * Builds a page with three tabs over two term cards side by side. Both come from Card and differ
 * in name and place; each has its own TermCard, which receives the press on its claim button.
 */
import { on } from '#engine';
import { DoubleCardView, TermCard } from '#src/activities/DoubleCardView';
import { Box, ClaimButton, color, Panel, Pic, Rich, Shine, TopTabs, Txt, whole } from '#theme';
import { TimerComp } from '#ui';
import { ActivityPage } from '../../../pieces/activities';

/**
 * Also places the second card: 433 + 12 = 445, which leaves 12 between the two.
 */
const WIDTH = 433;

/**
 * The picture box takes 0 to 190 and the description 196 to 416, so the text ends 17 short of the
 * card's edge.
 */
const Card = ({ name, left }: { name: string; left: number }) => (
  <Panel name={name} left={left} width={WIDTH} top={46} bottom={0}>
    <TermCard />
    <Box left={0} width={190} top={0} bottom={0}>
      <Shine size={240} />
      <Pic name="picture" width={139} height={180} />
    </Box>
    <Rich name="desc" size={17} width={220} left={196} y={30} />
    <Txt name="txtTime" as="note" color={color.good} left={196} bottom={84}>
      <TimerComp />
    </Txt>
    <ClaimButton name="claim" right={24} bottom={20} click={on(TermCard, 'onPress')} />
  </Panel>
);

export default () => (
  <ActivityPage view={<DoubleCardView />}>
    <Box {...whole}>
      <TopTabs name="btnbox" left={0} top={0} tabs={['', '', '']} tabWidth={140} />
      <Card name="card0" left={0} />
      <Card name="card1" left={WIDTH + 12} />
    </Box>
  </ActivityPage>
);
