/*
 * Lays out the page where cards are levelled up straight from the list, under a row of rank tabs.
 * Unlike a page with one shared button, each card row has its own, and the press goes to onRise of
 * the LevelCardRow on that row, not to the view. The panel on the right shows a picture, two suit
 * entries and the summed attributes, all in one scroll.
 */
import { on } from '#engine';
import { LevelCardRow, TuJianUpLvView } from '#src/cards/TuJianUpLvView';
import {
  Badge,
  Box,
  HBox,
  MainButton,
  Panel,
  Pic,
  RedDot,
  Rich,
  Scroll,
  Section,
  Txt,
  times,
  VBox,
  whole,
} from '#theme';
import { List } from '#ui';
import { MonsterCard } from '../../pieces/cards';
import { ListTabs } from '../../pieces/workshop';

/**
 * Width of the side panel. Its scroll is 280 - 14 - 10 = 256 wide, so the lines of 252 leave 4
 * beside them, as much as the bar is given.
 */
const RIGHT = 280;
/** Of the texts. */
const LINE = RIGHT - 28;

/**
 * The rise button and the badge for a full level overlap at the bottom of the row, so they are
 * meant for different states of a card. The two suit entries are numbered by index, suit0 with
 * gives0 and suit1 with gives1; a third needs a higher count here and code that fills it.
 */
export default () => (
  <Box {...whole}>
    <TuJianUpLvView />
    <ListTabs name="ranks" left={0} right={0} top={0} />
    <Scroll name="cards" left={0} right={RIGHT + 24} top={54} bottom={0} columns={3} gap={[14, 6]}>
      <List />
      <Box height={280}>
        <LevelCardRow />
        <MonsterCard name="card" width={152} top={0} />
        <Txt name="txtLevel" as="note" top={206} />
        <MainButton name="btnRise" text="升  级" small bottom={0} click={on(LevelCardRow, 'onRise')}>
          <RedDot name="dot" />
        </MainButton>
        <Badge name="imgMax" text="已满级" tone="jade" bottom={8} />
      </Box>
    </Scroll>
    <Panel right={0} top={54} bottom={0} width={RIGHT}>
      <Pic name="picture" width={176} height={48} top={10} />
      <Scroll left={14} right={10} top={64} bottom={12} bar={4}>
        <VBox gap={8}>
          {times(2, (i) => (
            <VBox gap={2}>
              <Rich name={`suit${i}`} as="strong" size={17} width={LINE} align="left" />
              <Rich name={`gives${i}`} as="note" width={LINE} align="left" />
            </VBox>
          ))}
          <HBox name="done">
            <Badge text="套装已满级" tone="jade" />
          </HBox>
          <Section text="图鉴属性" width={LINE} />
          <Rich name="sum" as="note" width={LINE} align="left" />
        </VBox>
      </Scroll>
    </Panel>
  </Box>
);
