/*
 * Builds the node tree in which windows are shown, as one root that fills its parent. The root
 * carries the window registry, a dim sheet that starts inactive, and the layers side by side. The
 * sheet that blocks input lies inside the top layer and starts inactive too.
 */
import { Align, Sprite } from '../engine';
import type { Child } from '../engine/jsx/jsx-runtime';
import { HudSize } from './HudSize';
import { LayerManager } from './LayerManager';

/**
 * Zero distance on all four edges makes a node follow the size of its parent.
 */
const Whole = () => <Align left={0} right={0} top={0} bottom={0} />;

/** The window registry and its layers, for the prefab of the main scene; `children` are what windows copy. */
export const WindowLayers = ({ children }: { children?: Child }) => (
  <node name="UILayer">
    <Whole />
    <LayerManager />
    <node name="dim" active={false} opacity={36}>
      <Whole />
      <Sprite frame="common/white" color="#08202C" />
    </node>
    <node name="BottomLayer">
      <Whole />
      <HudSize />
    </node>
    <node name="FrontLayer">
      <Whole />
      <HudSize />
    </node>
    <node name="CenterLayer">
      <Whole />
    </node>
    <node name="TopLayer">
      <Whole />
      <node name="lockNode" blockInput active={false} opacity={84}>
        <Whole />
        <Sprite frame="common/white" color="#08202C" />
      </node>
    </node>
    <node name="TipsLayer">
      <Whole />
    </node>
    {children}
  </node>
);
