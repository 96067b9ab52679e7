/*
 * Shows a floor, a fixed line with the goal and a key count, with side buttons that call onPrizes,
 * onAttack and onNext of TianguanTrack.
 */
import { on } from '#engine';
import { TianguanTrack } from '#src/bosses/towers/TianguanTrack';
import { color, Txt } from '#theme';
import { Count, TrackerButton, TrackerPanel, trackerText } from '../../pieces/trackerPanel';

/**
 * Two side buttons are marked by place and not by name. The floor and the goal are set from the
 * top, the keys from the bottom, so a panel lower than 110 pushes the keys towards the goal.
 */
export default () => (
  <TrackerPanel
    height={110}
    actions={
      <>
        <TrackerButton icon="trophy" text="大奖" click={on(TianguanTrack, 'onPrizes')} />
        <TrackerButton
          place="attack"
          icon="duel"
          enamel="cinnabar"
          text="攻打"
          click={on(TianguanTrack, 'onAttack')}
        />
        <TrackerButton
          place="next"
          icon="stairs"
          enamel="jade"
          text="下一关"
          click={on(TianguanTrack, 'onNext')}
        />
      </>
    }
  >
    <TianguanTrack />
    <Txt name="txtFloor" as="strong" size={trackerText() + 1} color={color.section} left={12} top={10} />
    <Txt as="note" size={trackerText()} text="击败所有守卫，领取大奖" left={12} top={38} />
    <Count label="天宫钥匙" name="txtKeys" left={12} bottom={12} />
  </TrackerPanel>
);
