import { type Component, on } from '#engine';
import { type Column, HBox, MainButton, SecondButton, Table } from '#theme';

interface Asking extends Component {
  onAgree(): void;
  onRefuse(): void;
}

/** People who wait for a yes or a no: a table in the body of a window. */
export const Answers = ({
  name = 'list',
  row: AskingRow,
  columns,
  empty,
}: {
  name?: string;
  row: new () => Asking;
  columns: readonly Column[];
  empty: string;
}) => {
  const buttons = (
    <HBox gap={8}>
      <SecondButton name="btnRefuse" text="拒绝" small click={on(AskingRow, 'onRefuse')} />
      <MainButton name="btnAgree" text="同意" small click={on(AskingRow, 'onAgree')} />
    </HBox>
  );
  return (
    <Table
      name={name}
      left={0}
      top={0}
      bottom={0}
      columns={[...columns, { title: '操作', width: 200, cell: buttons }]}
      rowHeight={54}
      empty={empty}
    >
      <AskingRow />
    </Table>
  );
};
