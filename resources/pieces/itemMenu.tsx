import { ItemMenusDlg } from '#src/items/ItemMenusDlg';
import { Box, SecondButton, TipFrame, VBox } from '#theme';

/** What can be done with an item; hidden until a window asks for it. */
export const ItemMenu = () => (
  <Box name="ItemMenus">
    <ItemMenusDlg />
    <TipFrame name="layout" flow="column" padding={9} anchorX={0} anchorY={1} active={false}>
      <VBox name="entries" gap={4}>
        <SecondButton text="使用" small width={104} />
      </VBox>
    </TipFrame>
  </Box>
);
