/*
 * Sets up the shared look page for `ZuoQiManager`, with a dressed figure as its picture.
 */
import { ModelType } from '#src/data/const/ThingConst';
import { FigureLookView } from '#src/growth/looks/LookView';
import { ZuoQiManager } from '#src/growth/looks/lines';
import { UIDressComp } from '#src/world/dress/UIDressComp';
import { LookPage } from '../../pieces/looks';

/**
 * `kind` picks the `Mount_Down` model; no stars or option are given.
 */
export default () => (
  <LookPage view={<FigureLookView manager={ZuoQiManager} kind={ModelType.Mount_Down} />} title="坐骑属性">
    <UIDressComp />
  </LookPage>
);
