import { Hub } from '#theme';

/** Where bosses are. */
export default () => (
  <Hub
    pages={[
      { view: 'YeWaiBossView', title: '野 外' },
      { view: 'XiYouBossView', title: '稀 有' },
      { view: 'FuLiBossView', title: '福 利', system: 'so_fuliguangchang' },
      { view: 'BaGuaBossView', title: '八 卦', system: 'so_baguaBOSS' },
      { view: 'MingJieBossView', title: '冥 界', system: 'so_mingjieboss' },
    ]}
  />
);
