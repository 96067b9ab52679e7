/*
 * Lays out the shop that trades essence for fates. A row is written once beside the List and shows
 * the fate, two attributes, its experience and the price; its button goes to the FateOfferRow of
 * that row, so the dialog class gets no press from here. The essence owned stands below the scroll
 * and does not move with it.
 */
import { on } from '#engine';
import { FateOfferRow, LieMingDuiHuanDlg } from '#src/fates/LieMingDuiHuanDlg';
import { Body, color, HBox, MainButton, Pic, Rich, Row, Scroll, size, Txt, VBox, Window } from '#theme';
import { List, TipsComp } from '#ui';
import { FateCell } from '../../pieces/fates';

/**
 * The height comes after the spread, so 600 replaces any height in size.rewards; swapped, the
 * preset could win. The price box has a fixed width of 84, which keeps the icons and buttons of
 * all rows in line however long the number is.
 */
export default () => (
  <Window title="命格兑换" {...size.rewards} height={600}>
    <LieMingDuiHuanDlg />
    <Body footer={false}>
      <Scroll name="list" left={0} right={14} top={0} bottom={40} columns={1} gap={7}>
        <List />
        <Row height={84}>
          <FateOfferRow />
          <FateCell name="cell" left={12} />
          <VBox left={92} gap={4}>
            <Rich name="txtName" as="strong" />
            <HBox gap={18}>
              <Txt name="attr0" as="note" color={color.rare} />
              <Txt name="attr1" as="note" color={color.rare} />
              <Rich name="txtExp" as="note" />
            </HBox>
          </VBox>
          <HBox right={16} gap={16}>
            <HBox gap={4} width={84}>
              <Pic name="essence" frame="fates/essence">
                <TipsComp />
              </Pic>
              <Txt name="txtPrice" as="strong" size={18} />
            </HBox>
            <MainButton name="btnBuy" text="兑换" small click={on(FateOfferRow, 'onBuy')} />
          </HBox>
        </Row>
      </Scroll>
      <HBox left={0} bottom={0} gap={6}>
        <Txt text="拥有猎命精华" as="note" />
        <Pic frame="fates/essence" />
        <Txt name="txtEssence" as="strong" size={18} />
      </HBox>
    </Body>
  </Window>
);
