import { BloodComp } from '#src/world/numbers/BloodComp';
import { Figure } from '#theme';

export default () => (
  <Figure font="gongji" active={false}>
    <BloodComp />
  </Figure>
);
