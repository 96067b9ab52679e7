/*
 * Lays out the fate hunting window: five lantern tiers with their prices on top, twenty cells for
 * the fates below, and the bulk actions in the footer. A press on a lantern goes to
 * LieMingGetDlgUI with its index, and so do lighting, devouring, picking up and the automatic
 * hunt. LanternTier sits on each tier, and the stone picture is shared by the prices and the
 * player's balance.
 */
import { Button, on } from '#engine';
import { LanternTier, LieMingGetDlgUI } from '#src/fates/LieMingGetDlgUI';
import {
  Body,
  Box,
  Footer,
  Grid,
  HBox,
  MainButton,
  money,
  Panel,
  Pic,
  Rich,
  SecondButton,
  Select,
  Txt,
  times,
  Window,
  whole,
} from '#theme';
import { UIEffectComp } from '#ui';
import { FateCell } from '../../pieces/fates';

/** What hunting costs. */
const Stone = ({ size = 26 }) => <Pic frame="fates/stone" size={size} />;

/**
 * Tiers count from 0 in node names and in onTier, but the pictures count from 1: tier0 shows
 * lantern-1-off, so the shift must be kept wherever the picture is changed. The five take 5 * 116
 * + 4 * 34 = 716 of the 820. The light button turns its own caption off because it holds an icon
 * and a rich text instead. The twenty cells form two rows of ten, cell0 to cell19. The empty box
 * named flights covers the whole body and comes after both panels, so what is put into it lies
 * above them.
 */
export default () => (
  <Window title="猎命" width={820} height={600}>
    <LieMingGetDlgUI />
    <Body>
      <Panel left={0} right={0} top={0} height={232}>
        <HBox gap={34} top={14} height={166}>
          {times(5, (i) => (
            <Box name={`tier${i}`} width={116} height={166}>
              <LanternTier />
              <Button click={on(LieMingGetDlgUI, 'onTier', i)} />
              <Box name="effect" y={10}>
                <UIEffectComp />
              </Box>
              <Pic name="lantern" frame={`fates/lantern-${i + 1}-off`} top={0} />
              <HBox bottom={2} gap={4}>
                <Stone />
                <Txt name="txtPrice" as="strong" />
              </HBox>
            </Box>
          ))}
        </HBox>
        <HBox left={16} bottom={8} gap={6}>
          <Txt text="混沌神石" as="note" />
          <Stone />
          <Txt name="txtStones" as="strong" color="#64EA1A" />
        </HBox>
        <HBox right={16} bottom={8} gap={6}>
          <Txt text="猎命次数" as="note" />
          <Txt name="txtCount" as="strong" />
        </HBox>
        <SecondButton
          name="btnLight"
          caption="none"
          small
          width={132}
          x={150}
          bottom={4}
          click={on(LieMingGetDlgUI, 'onLight')}
        >
          <HBox gap={4}>
            <Pic frame={money.zuanshi} size={24} />
            <Rich name="txtLight" as="strong" />
          </HBox>
        </SecondButton>
      </Panel>
      <Panel left={0} right={0} top={242} bottom={0}>
        <Grid columns={10} gap={[14, 8]} width={10 * 70 + 9 * 4} top={24}>
          {times(20, (i) => (
            <FateCell name={`cell${i}`} size={64} acts />
          ))}
        </Grid>
      </Panel>
      <Box name="flights" {...whole} />
    </Body>
    <Footer>
      <HBox left={0} gap={10}>
        <SecondButton text="规则" small click={on(LieMingGetDlgUI, 'onHelp')} />
        <Select name="quality" width={150} />
      </HBox>
      <SecondButton name="btnDevour" text="一键吞噬" click={on(LieMingGetDlgUI, 'onDevour')} />
      <SecondButton name="btnPick" text="全部拾取" click={on(LieMingGetDlgUI, 'onPick')} />
      <MainButton text="一键猎命" caption="txtAuto" click={on(LieMingGetDlgUI, 'onAuto')} />
    </Footer>
  </Window>
);
