import { Hub } from '#theme';

/** The tower of gems. */
export default () => (
  <Hub
    pages={[
      { view: 'BaoShiBaoTaView', title: '宝 塔', icon: 'activity-pagoda' },
      { view: 'BaoShiMiShiView', title: '密 室', icon: 'activity-chest' },
    ]}
  />
);
