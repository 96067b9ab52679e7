/*
 * Lays out a boss tracker with two blocks in the same place: info, which starts visible, and a
 * list of rows, which starts hidden. The side buttons call FuliBossTrack, while the attack button
 * in a row calls that row's HurterRow.
 */
import { on } from '#engine';
import { FuliBossTrack, HurterRow } from '#src/bosses/trackers/FuliBossTrack';
import { PlatformManager } from '#src/platform/PlatformManager';
import { Badge, Box, color, HBox, Scroll, SecondButton, Txt, VBox } from '#theme';
import { List, TimerComp } from '#ui';
import { TrackerButton, TrackerPanel, trackerNote, trackerText } from '../../pieces/trackerPanel';

/**
 * Pairs a caption with a value. The index goes into the caption's name, so i = 1 gives caption1,
 * and two lines with the same index would share a name. Without timed, no timer is put into the
 * value.
 */
const Line = ({ i, label, name, timed }: { i: number; label: string; name: string; timed?: boolean }) => (
  <HBox gap={8}>
    <Txt name={`caption${i}`} as="note" size={trackerText()} text={label} />
    <Txt name={name} as="strong" size={trackerText()}>
      {timed && <TimerComp />}
    </Txt>
  </HBox>
);

/**
 * The alive and dead badges share one corner and both start hidden, so code should turn on one at
 * a time. The same holds for the list at top 36 and info at top 40. The list ends 34 above the
 * bottom to leave room for txtTries.
 */
export default () => (
  <TrackerPanel
    timeless
    actions={
      <>
        <TrackerButton
          name="btnAttack"
          icon="duel"
          enamel="cinnabar"
          text="攻打"
          click={on(FuliBossTrack, 'onAttack')}
        />
        <TrackerButton
          name="btnHelp"
          icon="heart"
          enamel="jade"
          text="求助"
          click={on(FuliBossTrack, 'onHelp')}
        />
      </>
    }
  >
    <FuliBossTrack />
    <Txt name="txtTitle" as="strong" size={trackerText() + 1} color={color.section} left={12} top={8} />
    <Badge name="alive" tone="jade" text="存活" active={false} right={10} top={8} />
    <Badge name="dead" text="已败" active={false} right={10} top={8} />
    <VBox name="info" left={12} top={40} gap={10}>
      <Line i={0} label="生命" name="txtLife" />
      <Line i={1} label="重生" name="txtBack" timed />
      <Line i={2} label="归属" name="txtOwner" />
    </VBox>
    <Scroll name="list" active={false} left={8} right={8} top={36} bottom={34} columns={1} bar={null}>
      <List />
      <Box height={PlatformManager.isMobileGame ? 48 : 38}>
        <HurterRow />
        <HBox left={2} gap={5}>
          <Txt name="txtPlace" as="strong" size={trackerText()} color={color.notice} />
          <Txt name="txtName" as="note" size={trackerText()} color={color.main} />
          <Badge name="owns" text="归" />
          <Badge name="isOfGuild" tone="jade" text="帮" />
        </HBox>
        <SecondButton
          name="attack"
          small
          width={58}
          text="攻击"
          right={0}
          click={on(HurterRow, 'onAttack')}
        />
      </Box>
    </Scroll>
    <Txt name="txtTries" as="note" size={trackerNote()} color={color.second} left={12} bottom={8} />
  </TrackerPanel>
);
