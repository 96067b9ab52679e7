import { HaidaoDlg } from '#src/bosses/garden/HaidaoDlg';
import { Hub } from '#theme';

export default () => (
  <Hub
    dialog={HaidaoDlg}
    pages={[
      { view: 'HaidaoView', title: '桃 源' },
      { view: 'KuaFuMiJingView', title: '龙 潭', system: 'so_longtanmijing' },
      { view: 'ShengShouBossView', title: '圣 兽', system: 'so_shengshoushan' },
    ]}
  />
);
