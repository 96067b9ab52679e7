/*
 * Lays out the table for choosing maps to fight on automatically. Two columns name a text, the
 * third brings its own check box, which reports to HangupMapRow. Clearing goes to AutoMapSetDlg
 * instead.
 */
import { on } from '#engine';
import { AutoMapSetDlg, HangupMapRow } from '#src/settings/AutoMapSetDlg';
import { CheckBox, color, Footer, Panel, SecondButton, Table, Txt, Window } from '#theme';

/**
 * The description panel reaches up to 84 + 64 = 148, so the table stops at 168.
 */
export default () => (
  <Window title="挂机地图" height={600} fits>
    <AutoMapSetDlg />
    <Table
      name="list"
      left={24}
      top={76}
      bottom={168}
      empty="还没有可以挂机的地图"
      columns={[
        { title: '地图', width: 230, name: 'txt_name' },
        { title: '条件', width: 200, name: 'txt_cdt' },
        {
          title: '挂机',
          width: 80,
          cell: <CheckBox name="Toggle" check={on(HangupMapRow, 'onToggleEvent')} />,
        },
      ]}
    >
      <HangupMapRow />
    </Table>
    <Panel left={24} right={24} bottom={84} height={64}>
      <Txt name="txtDesc" as="note" color={color.muted} align="left" left={14} right={14} />
    </Panel>
    <Footer>
      <SecondButton name="btnClear" text="清除" click={on(AutoMapSetDlg, 'onClick')} />
    </Footer>
  </Window>
);
