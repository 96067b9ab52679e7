import { PicButton, RedDot, Txt } from '#theme';

export default () => (
  <PicButton size={42}>
    <Txt name="txt" as="strong" size={15} outline y={-30} />
    <RedDot />
  </PicButton>
);
