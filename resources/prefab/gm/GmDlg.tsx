/*
 * Lays out a command table, with two lines of information above it. A row has its own parameter
 * input and button, and the button calls the row, which can read the input beside it.
 */
import { on } from '#engine';
import { GmDlg, GmRow } from '#src/hud/GmDlg';
import { Body, color, Input, MainButton, Table, Txt, VBox, Window } from '#theme';

/**
 * The widths add up to 780, within the window's 880.
 */
const columns = [
  { title: '命令', width: 130, name: 'txt_name' },
  { title: '说明', width: 330, name: 'txt_desc' },
  { title: '参数', width: 230, cell: <Input name="txtInput" width={210} /> },
  {
    title: '',
    width: 90,
    cell: <MainButton name="btnUse" text="使用" small width={80} click={on(GmRow, 'onUse')} />,
  },
];

export default () => (
  <Window title="GM" width={880} height={680}>
    <GmDlg />
    <Body footer={false}>
      <VBox left={16} top={10} gap={4} across="start">
        <Txt name="txt_time" as="strong" color={color.section} />
        <Txt name="txt_open" as="note" color={color.second} />
      </VBox>
      <Table name="listGm" left={0} top={64} bottom={0} columns={columns} rowHeight={54} empty="没有命令">
        <GmRow />
      </Table>
    </Body>
  </Window>
);
