import { Hub } from '#theme';

/** The tower of gems. */
const PAGES = [
  { view: 'BaoShiBaoTaView', title: '宝 塔' },
  { view: 'BaoShiMiShiView', title: '密 室' },
];

export default () => <Hub pages={PAGES} />;
