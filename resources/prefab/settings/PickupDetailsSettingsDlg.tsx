/*
 * Shows a table of items with one switch for displaying and one for picking up. DropRow is given
 * once as the table's child, and both switches report to it.
 */
import { on } from '#engine';
import { DropRow } from '#src/settings/DropRow';
import { PickupDetailsSettingsDlg } from '#src/settings/PickupDetailsSettingsDlg';
import { Switch, Table, Window } from '#theme';

/**
 * The switches differ by node name, Toggle1 and Toggle2, as well as by handler.
 */
export default () => (
  <Window height={640}>
    <PickupDetailsSettingsDlg />
    <Table
      name="list"
      left={24}
      top={76}
      bottom={24}
      rowHeight={48}
      columns={[
        { title: '物品', width: 250, name: 'typeName' },
        { title: '显示', width: 130, cell: <Switch name="Toggle1" check={on(DropRow, 'onShow')} /> },
        { title: '拾取', width: 130, cell: <Switch name="Toggle2" check={on(DropRow, 'onPick')} /> },
      ]}
    >
      <DropRow />
    </Table>
  </Window>
);
