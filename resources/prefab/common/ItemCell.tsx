/*
 * The theme's item cell as a prefab, with default settings.
 */
import { Item } from '#theme';

export default () => <Item />;
