import { SettingsDlg } from '#src/settings/SettingsDlg';
import { Hub, size } from '#theme';

const title = '设 置';

export default () => (
  <Hub
    {...size.growth}
    dialog={SettingsDlg}
    pages={[
      { view: 'SettingsView', title, tab: '常规' },
      { view: 'ProtectionView', title, tab: '保护' },
      { view: 'CombatView', title, tab: '战斗' },
      { view: 'PickupView', title, tab: '拾取' },
      { view: 'QuickCodeView', title, tab: '快捷键' },
    ]}
  />
);
