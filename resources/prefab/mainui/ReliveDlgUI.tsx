/*
 * Lays out the popup offering three ways to revive: on the spot, at a safe place, or back in town.
 * Each way is built by the same helper and calls its own method of ReliveDlg. Only the first shows
 * an item and a count below its button, so the columns are aligned at the top.
 */
import { type Handler, on } from '#engine';
import { ReliveDlg } from '#src/play/ReliveDlg';
import { color, HBox, MainButton, Popup, Rich, SecondButton, Txt, VBox } from '#theme';
import { DialogLayer, TimerComp } from '#ui';

interface Way {
  name: string;
  text: string;
  /**
   * Passed in because it cannot be derived from the button's name: btn_huicheng goes with
   * timer_btnfuhuicheng.
   */
  timer: string;
  click: Handler;
  /**
   * Left out means a secondary button.
   */
  main?: boolean;
}

/**
 * Called as a plain function. The caption and the timer share one text node.
 */
function button({ name, text, timer, click, main }: Way) {
  // The capital letter matters: JSX takes a lower-case tag for a built-in element, not for this
  // variable.
  const Kind = main ? MainButton : SecondButton;
  return (
    <Kind name={name} width={168} click={click}>
      <Txt name={timer} as="button" text={text}>
        <TimerComp />
      </Txt>
    </Kind>
  );
}

/** It cannot be closed: without it the player would stay dead. */
export default () => (
  <Popup title="复活" width={600} close={false} grows padding={[20, 30]}>
    <ReliveDlg level={DialogLayer.PopDlg} canEsc={false} />
    <Rich name="txt_desc" size={19} width={500} align="center" />
    <HBox gap={14} across="start">
      <VBox name="box_yuandi" gap={6} across="center">
        {button({
          name: 'btn_yuandi',
          text: '原地复活',
          timer: 'timer_btnyuandi',
          click: on(ReliveDlg, 'reliveYuandi'),
          main: true,
        })}
        <HBox gap={4}>
          <Txt name="txt_item" as="note" color={color.second} />
          <Txt name="txt_count" as="note" />
        </HBox>
      </VBox>
      <VBox name="box_fuhuo">
        {button({
          name: 'btn_fuhuo',
          text: '安全复活',
          timer: 'timer_btnfuhuo',
          click: on(ReliveDlg, 'reliveFuhuodian'),
        })}
      </VBox>
      <VBox name="box_huicheng">
        {button({
          name: 'btn_huicheng',
          text: '回城复活',
          timer: 'timer_btnfuhuicheng',
          click: on(ReliveDlg, 'reliveHuicheng'),
        })}
      </VBox>
    </HBox>
    <Txt name="timer_fuhuo" as="note" color={color.notice}>
      <TimerComp />
    </Txt>
  </Popup>
);
