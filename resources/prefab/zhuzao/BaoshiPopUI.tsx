/*
 * Builds the popup for raising a gem: three material cells, an arrow and the result, then price
 * and button.
 */
import { on } from '#engine';
import { BaoshiPopDlg } from '#src/forge/BaoshiPopDlg';
import { Box, color, HBox, Item, MainButton, MoneyCost, Pic, Popup, Shine, Txt, times, whole } from '#theme';
import { DialogLayer } from '#ui';

/**
 * The row needs 3 × 72 + 24 + 100 for its blocks and 4 × 14 for its gaps, 396 of the popup's 500.
 * `material0` and `lock0` cover the same cell, and so on for the others.
 */
export default () => (
  <Popup title="宝石升级" width={500} grows gap={18}>
    <BaoshiPopDlg level={DialogLayer.PopDlg} />
    <HBox gap={14}>
      {times(3, (i) => (
        <Box width={72} height={72}>
          <Pic frame="common/cell" {...whole} />
          <Item name={`material${i}`} size={72} />
          <Pic name={`lock${i}`} frame="common/cell-lock" {...whole} />
        </Box>
      ))}
      <Pic frame="common/chevron" color={color.gilt} size={24} />
      <Box width={100} height={84}>
        <Shine size={190} />
        <Item name="result" size={84} />
      </Box>
    </HBox>
    <Box width={440} height={48}>
      <MoneyCost name="price" left={0} />
      <Txt name="imgMax" as="headline" text="已达最高等级" />
      <MainButton name="btnUpgrade" text="升级" right={0} click={on(BaoshiPopDlg, 'onUpgrade')} />
    </Box>
  </Popup>
);
