/*
 * Exports the shared MenuButtonM piece unchanged, as its own prefab.
 */
import { MenuButtonM } from '../../pieces/mainui';

export default () => <MenuButtonM />;
