/*
 * Sets up the shared forge page for strengthening, with the stones, their number and the chance as
 * its note.
 */
import { QianghuaView } from '#src/forge/QianghuaView';
import { Box, color, HBox, Item, Stepper, Txt, VBox } from '#theme';
import { NumberStepper } from '#ui';
import { ForgePage } from '../../pieces/forge';

/**
 * Named children for the view to fill; the stepper's settings are on `NumberStepper`.
 */
const Chance = () => (
  <VBox name="chance" left={14} right={14} bottom={14} gap={8} across="center">
    <HBox gap={8}>
      <Item name="stone" size={40} />
      <Txt name="txtStones" as="note" color={color.second} />
    </HBox>
    <Stepper name="stepper" max>
      <NumberStepper showMax={1} />
    </Stepper>
    <Box width={300} height={28}>
      <Txt name="txtChance" as="strong" size={18} />
    </Box>
  </VBox>
);

/**
 * `noteHeight` has to hold all three lines of `Chance`.
 */
export default () => (
  <ForgePage
    view={<QianghuaView craft="strengthening" rules="qianghua" />}
    title="强化属性"
    action="强化"
    note={<Chance />}
    noteHeight={142}
  />
);
