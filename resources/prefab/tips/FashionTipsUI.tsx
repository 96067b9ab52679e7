/*
 * Shows the fashion tip by handing FashionTips to the shared figure layout.
 */
import { FashionTips } from '#src/items/tips/FashionTips';
import { FigureTips } from '../../pieces/tips';

export default () => <FigureTips tips={FashionTips} />;
