/*
 * Shows a floor, the free tries left and a hint. The side button and a button over the whole panel
 * both call onDie of BaoshitaTrack.
 */
import { Button, on } from '#engine';
import { BaoshitaTrack } from '#src/bosses/towers/BaoshitaTrack';
import { Box, color, Txt, whole } from '#theme';
import { Count, TrackerButton, TrackerPanel, trackerNote, trackerText } from '../../pieces/trackerPanel';

/**
 * The full-size click box comes before the texts, so they are drawn over it. The hint sets left
 * and right but no width, so it stretches with the panel.
 */
export default () => (
  <TrackerPanel
    height={150}
    actions={
      <TrackerButton place="die" icon="dice" enamel="jade" text="掷骰" click={on(BaoshitaTrack, 'onDie')} />
    }
  >
    <BaoshitaTrack />
    <Box {...whole}>
      <Button click={on(BaoshitaTrack, 'onDie')} />
    </Box>
    <Txt name="txtFloor" as="strong" size={trackerText() + 1} color={color.section} left={12} top={10} />
    <Count label="剩余免费次数" name="txtFree" left={12} top={38} />
    <Txt
      name="txtHint"
      as="note"
      size={trackerNote()}
      color={color.notice}
      left={12}
      right={10}
      top={66}
      align="left"
    />
  </TrackerPanel>
);
