import { Figure } from '#theme';

export default () => <Figure name="txt" size={30} text="" />;
