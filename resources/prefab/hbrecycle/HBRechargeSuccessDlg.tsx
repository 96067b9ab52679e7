/*
 * Lays out a small plate that reports a gain, with a countdown in its corner.
 */
import { HBRechargeSuccessDlg } from '#src/workshop/HBRechargeSuccessDlg';
import { HudPlate, Rich, Txt } from '#theme';
import { DialogLayer, TimerComp } from '#ui';

/**
 * There is no button on the plate and canEsc is false, so closing it is left to code.
 */
export default () => (
  <HudPlate width={460} height={90} y={150}>
    <HBRechargeSuccessDlg level={DialogLayer.Top} click2Top={false} canEsc={false} />
    <Rich name="txtGain" as="strong" size={20} align="center" />
    <Txt name="time" as="count" right={14} bottom={8}>
      <TimerComp />
    </Txt>
  </HudPlate>
);
