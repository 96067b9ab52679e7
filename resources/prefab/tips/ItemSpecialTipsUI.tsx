/*
 * Shows the special item tip by handing ItemSpecialTips to the shared figure layout.
 */
import { ItemSpecialTips } from '#src/items/tips/ItemSpecialTips';
import { FigureTips } from '../../pieces/tips';

export default () => <FigureTips tips={ItemSpecialTips} />;
