/*
 * Opens a hub with phone binding as its single tab.
 */
import { Hub } from '#theme';

export default () => <Hub pages={[{ view: 'QiDianPhoneView', title: '手机绑定', icon: 'activity-gift' }]} />;
