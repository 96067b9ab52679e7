/*
 * Shows a table of drop classes with switches for display and pickup and a button for details. All
 * three controls report to DropClassRow, given once as the table's child.
 */
import { on } from '#engine';
import { DropClassRow, PickupView } from '#src/settings/PickupView';
import { Box, SecondButton, Switch, Table, whole } from '#theme';

/**
 * The last column has an empty title because its button already says what it does.
 */
export default () => (
  <Box {...whole}>
    <PickupView />
    <Table
      name="list"
      left={0}
      top={0}
      bottom={0}
      rowHeight={52}
      columns={[
        { title: '类别', width: 260, name: 'typeName' },
        { title: '显示', width: 150, cell: <Switch name="Toggle1" check={on(DropClassRow, 'onShow')} /> },
        { title: '拾取', width: 150, cell: <Switch name="Toggle2" check={on(DropClassRow, 'onPick')} /> },
        {
          title: '',
          width: 110,
          cell: <SecondButton text="详情" small click={on(DropClassRow, 'onDetails')} />,
        },
      ]}
    >
      <DropClassRow />
    </Table>
  </Box>
);
