/*
 * Opens the help of two items through `PopManager.showHelp`, whose level check applies here, too.
 */
import type { Act } from '../../tools/shots';
import { PopManager } from './PopManager';

const help =
  (item: string): Act =>
  ({ rest }) => {
    PopManager.showHelp(item);
    return rest();
  };

export default help('280101');
export const buy = help('243001');
