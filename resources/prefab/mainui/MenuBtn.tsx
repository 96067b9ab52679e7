/*
 * Exports the shared MenuButton piece unchanged, as its own prefab.
 */
import { MenuButton } from '../../pieces/mainui';

export default () => <MenuButton />;
