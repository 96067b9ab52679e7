import { Cell } from '#theme';

export default () => <Cell icon="" count="" />;
