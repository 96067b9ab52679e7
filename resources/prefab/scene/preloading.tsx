/*
 * Builds the loading scene's root: boot scripts and an audio source sit directly on the node, then
 * the landscape and bar.
 */
import { AudioSource } from '#engine';
import { PreLoading } from '#src/boot/PreLoading';
import { SceneClock } from '#src/boot/SceneClock';
import { ViewResize } from '#src/boot/ViewResize';
import { Landscape, LoadingBar } from '../../pieces/beforeGame';

export default () => (
  <node>
    <ViewResize />
    <SceneClock />
    <AudioSource />
    <PreLoading />
    <Landscape />
    <LoadingBar text="正在准备…" />
  </node>
);
