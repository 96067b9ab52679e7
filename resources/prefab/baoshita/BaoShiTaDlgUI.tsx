import { Hub } from '#theme';

/** The tower of gems. */
export default () => <Hub pages={[{ view: 'BaoShiMiShiView', title: '密 室' }]} />;
