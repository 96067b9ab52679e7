import { Hub } from '#theme';

/** The tower of gems. */
const PAGES = [
  { view: 'BaoShiBaoTaView', title: '宝 塔', icon: 'activity-pagoda' },
  { view: 'BaoShiMiShiView', title: '密 室', icon: 'activity-chest' },
];

export default () => <Hub pages={PAGES} />;
