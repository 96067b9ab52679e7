/*
 * Builds the vault window: the floors with their costs on the left, the rules and today's prizes
 * on the right, and the button that starts the challenge. VaultFloorRow serves each floor, and
 * TianGuanDlg the rest. The name "txtCost" occurs in the rows and again in the footer, as two
 * separate texts.
 */
import { on } from '#engine';
import { TianGuanDlg, VaultFloorRow } from '#src/bosses/towers/TianGuanDlg';
import { LanguageConst } from '#src/data/text/LanguageConst';
import {
  Body,
  Box,
  color,
  Footer,
  HBox,
  MainButton,
  Rich,
  Row,
  Scroll,
  Section,
  size,
  Txt,
  Window,
} from '#theme';
import { List } from '#ui';
import { Prizes } from '../../pieces/vault';

/**
 * Width of the right column. The list stops at 384 + 30 = 414 from the right, which leaves a gap
 * of 30.
 */
const RIGHT = 384;

/**
 * The prizes stop 36 above the bottom to leave a line for "txtLeft".
 */
export default () => (
  <Window title="天宫宝库" {...size.rewards} height={640}>
    <TianGuanDlg />
    <Body>
      <Scroll name="list" left={0} right={RIGHT + 30} top={0} bottom={0} columns={1} gap={5}>
        <List />
        <Row height={46}>
          <VaultFloorRow />
          <Txt name="txtFloor" as="strong" left={14} />
          <Txt name="txtCost" as="note" right={14} />
        </Row>
      </Scroll>
      <Box right={0} width={RIGHT} top={0} height={80}>
        <Rich
          width={RIGHT}
          align="left"
          left={0}
          top={0}
          color={color.second}
          text={LanguageConst.tianguan_6}
        />
      </Box>
      <Section text="今日大奖" width={RIGHT} right={0} top={88} />
      <Prizes name="listPrizes" right={0} width={RIGHT} top={122} bottom={36} />
      <Txt name="txtLeft" as="strong" color={color.notice} right={0} bottom={4} />
    </Body>
    <Footer>
      <HBox gap={8}>
        <Txt text="本层消耗" color={color.second} />
        <Txt name="txtCost" as="strong" />
      </HBox>
      <MainButton name="btnGo" text="前往挑战" click={on(TianGuanDlg, 'onGo')} />
    </Footer>
  </Window>
);
