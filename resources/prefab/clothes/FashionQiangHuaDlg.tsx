/*
 * Lays out the strengthening popup: the item before and after, the attribute steps, and the cost
 * beside the button. The maximum-level text shares its box with the cost and button, so the dialog
 * must show one or the other.
 */
import { on } from '#engine';
import { FashionQiangHuaDlg } from '#src/character/FashionQiangHuaDlg';
import { Box, color, HBox, Item, ItemCost, MainButton, Panel, Pic, Popup, Steps, Txt, times } from '#theme';
import { DialogLayer } from '#ui';

const WIDTH = 400;

/**
 * For i = 0 the chevron is false and draws nothing; for i = 1 it comes before the box. The row
 * thus reads itemCell0, chevron, itemCell1.
 */
export default () => (
  <Popup title="强化" width={WIDTH + 60} grows gap={12}>
    <FashionQiangHuaDlg level={DialogLayer.PopDlg} />
    <Txt name="fs_name" as="headline" />
    <HBox gap={30} height={84}>
      {times(2, (i) => [
        i === 1 && <Pic frame="common/chevron" color={color.gilt} size={24} />,
        <Box width={120} height={80}>
          <Item name={`itemCell${i}`} size={72} />
          <Pic name={`icon${i}`} width={104} height={21} />
          <Txt name={`txtRight${i}`} as="count" color={color.notice} right={26} top={4} />
        </Box>,
      ])}
    </HBox>
    <Panel width={WIDTH} height={140}>
      <Steps name="attributes" width={WIDTH - 16} left={8} right={8} top={10} bottom={8} />
    </Panel>
    <Box width={WIDTH} height={48}>
      <Txt name="pub_maxlv" as="headline" text="已达最高等级" />
      <ItemCost name="itemConsume" left={0} />
      <MainButton name="btnUp" text="强化" right={0} click={on(FashionQiangHuaDlg, 'onRise')} />
    </Box>
  </Popup>
);
