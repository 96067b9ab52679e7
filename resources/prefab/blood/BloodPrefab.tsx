/*
 * A number label that starts inactive and stays hidden until activated.
 */
import { Label } from '#engine';
import { BloodComp } from '#src/world/numbers/BloodComp';

export default () => (
  <node active={false}>
    <Label />
    <BloodComp />
  </node>
);
