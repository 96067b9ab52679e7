/*
 * Declares a hub of three boss pages attached to HaidaoDlg.
 */
import { HaidaoDlg } from '#src/bosses/garden/HaidaoDlg';
import { Hub } from '#theme';

/**
 * The second and third pages name a system id; the first names none, so nothing here ties it to
 * one.
 */
export default () => (
  <Hub
    dialog={HaidaoDlg}
    mapChange2Close
    pages={[
      { view: 'HaidaoView', title: '桃 源', icon: 'activity-rose' },
      { view: 'KuaFuMiJingView', title: '龙 潭', icon: 'skill-dragon', system: 'so_longtanmijing' },
      { view: 'ShengShouBossView', title: '圣 兽', icon: 'menu-beast', system: 'so_shengshoushan' },
    ]}
  />
);
