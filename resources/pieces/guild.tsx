import { AttributeLine } from '#src/guild/AttributeLine';
import { Box, color, type Place, Scroll, Txt } from '#theme';
import { List } from '#ui';

/** A list of what `attributesOf` gives. */
export const Attributes = (place: Place) => (
  <Scroll columns={1} bar={null} {...place}>
    <List />
    <Box height={30}>
      <AttributeLine />
      <Txt name="txt_magic" color={color.second} left={4} />
      <Txt name="txt_par" as="strong" right={4} />
    </Box>
  </Scroll>
);

/** A caption at the left and its value at the right. */
export const Fact = ({ label, name, width = 290 }: Place & { label: string; name: string }) => (
  <Box width={width} height={28}>
    <Txt text={label} color={color.second} left={0} />
    <Txt name={name} as="strong" right={0} />
  </Box>
);
