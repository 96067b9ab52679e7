/*
 * Builds an NPC dialog with a speech panel on top and, beneath it, either up to three action
 * buttons or a scrolling two-column map list. NpcDlg is on the popup, while NpcButton and
 * NpcMapRow sit on the repeated parts and take their clicks.
 */
import { on } from '#engine';
import { HEIGHT, NpcDlg, NpcMapRow, WORDS } from '#src/tasks/NpcDlg';
import { NpcButton } from '#src/tasks/npcFunctions';
import { Box, HBox, MainButton, Panel, Pic, Popup, Rich, Scroll, SecondButton, Txt, times } from '#theme';
import { List, TimerComp } from '#ui';
import { Seat, Speaker } from '../../pieces/speaker';

/**
 * Less the 24 margins this leaves 592, exactly three buttons of 192 with two gaps of 8.
 */
const WIDTH = 640;

/**
 * Index 0 gives the main button style and 1 and 2 the secondary one; the names become btn0 to
 * btn2. The timer sits on the text under the button.
 */
const Deed = ({ i }: { i: number }) => {
  const Kind = i ? SecondButton : MainButton;
  return (
    <Kind name={`btn${i}`} width={192} caption="Label" click={on(NpcButton, 'onClick')}>
      <NpcButton />
      <Rich name="txt" as="note" y={-42}>
        <TimerComp />
      </Rich>
    </Kind>
  );
};

export default () => (
  <Popup title="" width={WIDTH} height={HEIGHT}>
    <NpcDlg />
    <Panel left={24} right={24} top={70} height={130} flow="row" along="start" padding={[0, 18]}>
      <Seat number={0} />
      <Rich name="txtDesc" width={WORDS} align="left" />
    </Panel>
    <Speaker left={26} top={39} />
    <HBox name="btnBox" bottom={58} gap={8}>
      {times(3, (i) => (
        <Deed i={i} />
      ))}
    </HBox>
    <Box name="mapNode" left={24} right={24} top={210} bottom={20}>
      <Scroll name="listCom" columns={2} gap={[8, 10]} left={0} right={14} top={0} bottom={0}>
        <List />
        <Box height={76}>
          <NpcMapRow />
          <SecondButton name="btn" top={0} width={180} caption="Label" click={on(NpcMapRow, 'onGo')} />
          <Txt name="txt" as="note" bottom={0} />
          <Pic name="lock" frame="common/badge-red" right={8} top={-4} width={44} height={22}>
            <Txt as="count" outline={false} text="目标" y={1} />
          </Pic>
        </Box>
      </Scroll>
    </Box>
  </Popup>
);
