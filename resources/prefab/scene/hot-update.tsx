/*
 * Lays out the update screen for HotUpdateView: a progress bar with its text over the landscape.
 * The question, busy sign and error note come last in the tree, so they lie above the rest.
 */
import { on } from '#engine';
import { HotUpdateView } from '#src/boot/HotUpdateView';
import { SceneClock } from '#src/boot/SceneClock';
import { ViewResize } from '#src/boot/ViewResize';
import { Bar, legibleOnHud, Txt } from '#theme';
import { Busy, ErrorNote, Landscape, Question } from '../../pieces/beforeGame';

export default () => (
  <node>
    <ViewResize />
    <SceneClock />
    <HotUpdateView />
    <Landscape />
    <Bar name="prgBar" width={640} height={24} bottom={96}>
      <Txt name="prgTxt" as="count" size={legibleOnHud(14)} />
    </Bar>
    <Question name="confirmView" click={on(HotUpdateView, 'onClick')} />
    <Busy name="loadingView" />
    <ErrorNote name="errorTipsView" />
  </node>
);
