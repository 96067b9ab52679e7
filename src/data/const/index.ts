// The constants that many subsystems share. They import nothing but one another and the attribute ids.
export * from './chat';
export * from './colours';
export * from './combat';
export * from './items';
export * from './jobs';
export * from './messages';
export * from './milestones';
export * from './money';
export * from './quickBar';
export * from './scenes';
export * from './skills';
export * from './social';
export * from './systems';
export * from './things';
export * from './vip';
