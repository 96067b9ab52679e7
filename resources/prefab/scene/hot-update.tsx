import { on } from '#engine';
import { HotUpdateView } from '#src/boot/HotUpdateView';
import { SceneClock } from '#src/boot/SceneClock';
import { ViewResize } from '#src/boot/ViewResize';
import { Bar, Txt } from '#theme';
import { Busy, ErrorNote, Landscape, Question } from '../../pieces/beforeGame';

export default () => (
  <node>
    <ViewResize />
    <SceneClock />
    <HotUpdateView />
    <Landscape />
    <Bar name="prgBar" width={640} height={24} bottom={96}>
      <Txt name="prgTxt" as="count" />
    </Bar>
    <Question name="confirmView" click={on(HotUpdateView, 'onClick')} />
    <Busy name="loadingView" />
    <ErrorNote name="errorTipsView" />
  </node>
);
