import { Hub } from '#theme';

/** Where bosses are. */
export default () => (
  <Hub
    mapChange2Close
    pages={[
      { view: 'YeWaiBossView', title: '野 外', icon: 'activity-hunt' },
      { view: 'XiYouBossView', title: '稀 有', icon: 'activity-phoenix' },
      { view: 'FuLiBossView', title: '福 利', icon: 'activity-gift', system: 'so_fuliguangchang' },
      { view: 'BaGuaBossView', title: '八 卦', icon: 'activity-strategy', system: 'so_baguaBOSS' },
      { view: 'MingJieBossView', title: '冥 界', icon: 'activity-underworld', system: 'so_mingjieboss' },
    ]}
  />
);
