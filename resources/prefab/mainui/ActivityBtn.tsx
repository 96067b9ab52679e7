import { Medal } from '#theme';

export default () => <Medal icon="" text="" />;
