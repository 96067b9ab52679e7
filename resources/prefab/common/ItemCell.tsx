import { Cell } from '#theme';
import { ItemCell } from '#ui';

export default () => (
  <Cell icon="" count="">
    <ItemCell />
  </Cell>
);
