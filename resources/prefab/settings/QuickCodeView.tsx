/*
 * Shows a two-column scrolling list of shortcuts, name on the left and code on the right, from one
 * sample row beside the List.
 */
import { QuickCodeView } from '#src/settings/QuickCodeView';
import { Box, color, Row, Scroll, Txt, whole } from '#theme';
import { List } from '#ui';

export default () => (
  <Box {...whole}>
    <QuickCodeView />
    <Scroll name="listCom" left={0} right={14} top={0} bottom={0} columns={2} gap={[6, 10]}>
      <List />
      <Row height={46}>
        <Txt name="txt_name" left={16} color={color.second} />
        <Txt name="txt_code" as="strong" right={16} />
      </Row>
    </Scroll>
  </Box>
);
