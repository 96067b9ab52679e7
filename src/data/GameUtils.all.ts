/*
 * Gathers the functions of the sibling modules for import from one place; of the templates only
 * `parseText` is passed on.
 */
import { MyUtils } from '../kit/MyUtils';

export * from './GameUtils.growth';
export * from './GameUtils.mapEntry';
export * from './GameUtils.models';
export * from './GameUtils.money';
export * from './GameUtils.names';
export * from './GameUtils.session';
export { parseText } from './GameUtils.templates';

export const Copy = (text: string): boolean => MyUtils.Copy(text);
