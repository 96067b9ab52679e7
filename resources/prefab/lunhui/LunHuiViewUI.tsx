/*
 * Lays out the underworld equipment page. The stage on the left shows the figure with the worn
 * pieces around it, the panel on the right lists attributes and set effects, and the footer holds
 * the cost and the button to raise the star. LunHuiView sits on the root, and the help, dragon,
 * experience and rise buttons all call its methods.
 */
import { Button, on } from '#engine';
import { LunHuiView } from '#src/forge/LunHuiView';
import { RedPointId } from '#src/ui/reddots/RedPointId';
import { UserModelComp } from '#src/world/dress/UserModelComp';
import {
  Box,
  color,
  Footer,
  HBox,
  ItemCost,
  MainButton,
  Panel,
  Pic,
  RedDot,
  Rich,
  Scroll,
  SecondButton,
  Section,
  Stage,
  Steps,
  Txt,
  times,
  whole,
} from '#theme';
import { UIEffectComp } from '#ui';
import { WornCell } from '../../pieces/character';

/**
 * Width of the right panel. The stage stops at RIGHT + 12, which keeps a gap of 12, and the texts
 * in the panel derive their widths from it.
 */
const RIGHT = 340;
/** From cell to cell: the main pieces stand in two columns, the others above and beside the figure. */
const STEP = 68;
/**
 * Keyed by equipment number, not by position, so gaps in the numbers do no harm. The ten main
 * cells get no hint.
 */
const hints: Readonly<Record<number, string>> = {
  10: '魂珠',
  11: '盾牌',
  12: '龙魂',
  13: '内甲',
  15: '血玉',
  18: '斗笠',
};
/**
 * The order decides the place: the first four stand in the top row, the last two at the sides.
 * With STEP 68, number 12 gets x = -1.5 * 68 = -102 and number 10 gets 102, while 11 and 13 get
 * about -150 and 150 at top 272, level with the last main row.
 */
const others = [12, 18, 15, 10, 11, 13];

export default () => (
  <Box {...whole}>
    <LunHuiView />
    <Stage left={0} right={RIGHT + 12} top={0} bottom={62}>
      <UserModelComp />
      <Txt name="txtStar" as="headline" top={12} />
      <Txt name="txtPreview" as="note" left={20} bottom={14} color={color.notice} />
      <Box name="equipBox" left={16} right={16} top={50} height={340}>
        {times(10, (i) => (
          <WornCell number={i} top={Math.floor(i / 2) * STEP} {...(i % 2 ? { right: 0 } : { left: 0 })} />
        ))}
        {others.map((number, i) => (
          <WornCell
            number={number}
            hint={hints[number]}
            x={i < 4 ? (i - 1.5) * STEP : (i - 4.5) * 4.4 * STEP}
            top={i < 4 ? 0 : 4 * STEP}
          />
        ))}
      </Box>
      <SecondButton name="btnDragon" text="驯龙" right={16} bottom={6} click={on(LunHuiView, 'onDragon')}>
        <Box name="dragonEffect">
          <UIEffectComp />
        </Box>
      </SecondButton>
      <Box name="effect">
        <UIEffectComp />
      </Box>
    </Stage>
    <Panel right={0} top={0} bottom={62} width={RIGHT}>
      <Section text="冥界属性" left={14} top={14} width={RIGHT - 120} />
      <SecondButton text="规则" small width={76} right={10} top={8} click={on(LunHuiView, 'onHelp')} />
      <Steps name="attributes" width={RIGHT - 16} left={8} right={8} top={54} height={190} />
      <Section text="幽冥套装" left={14} top={250} width={RIGHT - 28} />
      <Scroll left={18} right={14} top={280} bottom={10} bar={6}>
        <Rich name="txtSuit" as="note" width={RIGHT - 40} align="left" />
      </Scroll>
    </Panel>
    <Footer name="step" left={0} right={0} bottom={0}>
      <HBox left={0} gap={24}>
        <HBox gap={6}>
          <Pic frame="items/orb-violet" size={36} />
          <Rich name="txtExp" as="strong" size={17} />
          <Box width={50} height={50}>
            <Button click={on(LunHuiView, 'onExp')} />
            <Pic frame="common/plus" size={32} />
          </Box>
        </HBox>
        <ItemCost name="cost" />
      </HBox>
      <MainButton name="btnRise" text="升星" click={on(LunHuiView, 'onRise')}>
        <RedDot ids={[RedPointId.lunHuiEquip]} />
      </MainButton>
    </Footer>
    <Txt name="imgMax" as="headline" text="已达最高星级" bottom={8} />
  </Box>
);
