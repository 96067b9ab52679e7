import { color, HBox, type Place, Txt } from '#theme';

/** What a row of equipment is worth. */
export const Worth = (place: Place) => (
  <HBox gap={6} {...place}>
    <Txt text="红包" color={color.second} />
    <Txt name="rmb" as="strong" size={20} color={color.notice} />
  </HBox>
);
