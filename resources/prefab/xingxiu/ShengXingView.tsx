/*
 * Lays out the page where the stars of a constellation are lit one by one. The column on the left
 * chooses among seven types, the middle shows the figure with nine stars and four pieces in the
 * corners, and the right lists attributes and suit effects. Presses on a type, the exchange, help
 * and the rise all go to ShengXingView, while TypeRow and StarPlace sit on the repeated nodes.
 */
import { Button, on } from '#engine';
import { ShengXingView, StarPlace, TypeRow } from '#src/forge/ShengXingView';
import { RedPointId } from '#src/ui/reddots/RedPointId';
import {
  Box,
  color,
  Footer,
  HBox,
  Item,
  MainButton,
  Panel,
  Pic,
  RedDot,
  Rich,
  Row,
  Scroll,
  SecondButton,
  Section,
  Steps,
  Txt,
  times,
  VBox,
  whole,
} from '#theme';
import { UIEffectComp } from '#ui';

/**
 * Widths of the type column and of the attribute panel. The sky between them keeps 112 + 10 and
 * 340 + 12 free, so it takes up whatever width is left.
 */
const [LEFT, RIGHT] = [112, 340];
/**
 * Side of a piece. The text txtOpen sits at -62 / 2 - 12 = -43, so its middle is 12 below the
 * lower edge.
 */
const CELL = 62;
/** The middle of the figures lies above that of the sky. */
const SKY = 14;

/**
 * Nodes are numbered from 0 but onType gets i + 1, so a press on type0 sends 1. The star count and
 * the lock share the right end of the row and are meant for different states.
 */
const Type = ({ i }: { i: number }) => (
  <Row name={`type${i}`} width={LEFT} height={54}>
    <TypeRow />
    <Button click={on(ShengXingView, 'onType', i + 1)} />
    <Pic name="chosen" frame="common/row-on" {...whole} />
    <Txt name="txtName" as="strong" left={12} />
    <Txt name="txtStar" as="note" right={10} />
    <Pic name="lock" frame="icons/menu-lock" size={24} right={10} />
    <RedDot />
  </Row>
);

/**
 * The order is that of the nodes item0 to item3: an odd index stands on the right, and the first
 * two stand above. Index 2 is thus the lower left corner, at x -162 and y -142.
 */
const HINTS = ['星冠', '星佩', '星戒', '星印'];

/** In the corners around the sky. */
const Piece = ({ i }: { i: number }) => (
  <Box name={`item${i}`} width={CELL} height={CELL} x={i % 2 ? 162 : -162} y={i < 2 ? 128 : -142}>
    <StarPlace />
    <Pic frame="common/cell" {...whole} />
    <Txt name="txtHint" as="note" size={14} color={color.muted} text={HINTS[i]} />
    <Item name="item" size={CELL} />
    <Pic name="lock" frame="common/cell-lock" {...whole} />
    <Txt name="txtOpen" as="note" size={14} color={color.muted} y={-CELL / 2 - 12} />
  </Box>
);

/**
 * Figure, stars and effect share one box raised by SKY, so they have a common origin; the stars
 * get no position here and would all lie in its middle until they are placed. The pieces stay
 * outside that box and do not move with SKY. The title of the attributes is shortened to 220 so
 * that it ends at 234, before the rules button that starts at 254. The text for a finished
 * constellation is a sibling of the footer, so it can stay visible while the footer is hidden.
 */
export default () => (
  <Box {...whole}>
    <ShengXingView />
    <VBox left={0} top={0} gap={6}>
      {times(7, (i) => (
        <Type i={i} />
      ))}
    </VBox>
    <Panel left={LEFT + 10} right={RIGHT + 12} top={0} bottom={62}>
      <Txt name="txtTitle" as="headline" top={10} />
      <Box y={-10}>
        <Pic frame="forge/night" />
        <Box y={SKY}>
          <Pic name="figure" frame="forge/figure-1" />
          {times(9, (i) => (
            <Pic name={`star${i}`} frame="forge/star" />
          ))}
          <Box name="effect">
            <UIEffectComp />
          </Box>
        </Box>
        {times(4, (i) => (
          <Piece i={i} />
        ))}
      </Box>
    </Panel>
    <Panel right={0} top={0} bottom={62} width={RIGHT}>
      <Section text="星宿属性" left={14} top={14} width={RIGHT - 120} />
      <SecondButton text="规则" small width={76} right={10} top={8} click={on(ShengXingView, 'onHelp')} />
      <Steps name="attributes" width={RIGHT - 16} left={8} right={8} top={54} height={114} />
      <Section text="星宿套装" left={14} top={178} width={RIGHT - 28} />
      <Scroll left={18} right={14} top={208} bottom={10} gap={8} bar={6}>
        <Rich name="txtSuit" as="note" width={RIGHT - 40} align="left" />
        <Rich name="txtNext" as="note" width={RIGHT - 40} align="left" />
      </Scroll>
    </Panel>
    <Footer name="step" left={0} right={0} bottom={0}>
      <HBox left={LEFT + 12} gap={28}>
        <Rich name="txtPoints" as="strong" size={17} />
        <Box name="exchange" width={150} height={46}>
          <Button click={on(ShengXingView, 'onExchange')} />
          <Rich name="txtExchange" as="strong" />
        </Box>
      </HBox>
      <MainButton name="btnRise" text="升星" click={on(ShengXingView, 'onRise')}>
        <RedDot ids={[RedPointId.xingxiushengxing]} />
      </MainButton>
    </Footer>
    <Txt name="imgMax" as="headline" text="已点亮全部星辰" bottom={8} />
  </Box>
);
