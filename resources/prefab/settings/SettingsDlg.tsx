/*
 * Builds the settings window from five pages, each naming its view by string, so renaming a view
 * means changing its entry here.
 */
import { SettingsDlg } from '#src/settings/SettingsDlg';
import { Hub, size } from '#theme';

/**
 * Shared by all pages, so the heading stays the same across tabs.
 */
const title = '设 置';

export default () => (
  <Hub
    {...size.growth}
    dialog={SettingsDlg}
    pages={[
      { view: 'SettingsView', title, tab: '常规', icon: 'menu-settings' },
      { view: 'ProtectionView', title, tab: '保护', icon: 'skill-shield' },
      { view: 'CombatView', title, tab: '战斗', icon: 'activity-duel' },
      { view: 'PickupView', title, tab: '拾取', icon: 'menu-pick' },
      { view: 'QuickCodeView', title, tab: '快捷键', icon: 'menu-menu' },
    ]}
  />
);
