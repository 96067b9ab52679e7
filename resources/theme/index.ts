/** The blocks that windows are written with. The scene "parts" shows them all. */
export type { Enamel } from '../images/svg';
export * from './bars';
export * from './box';
export * from './buttons';
export * from './cells';
export * from './controls';
export * from './costs';
export { looks, outlined, type TextRole } from './faces';
export * from './frames';
export * from './items';
export * from './lists';
export * from './marks';
export * from './palette';
export * from './picture';
export * from './tabs';
export * from './text';
