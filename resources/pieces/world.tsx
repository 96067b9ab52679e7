import { Camera } from '#engine';
import { LayerSelf } from '#src/data/const/scenes';
import { MainScene } from '#src/world/MainScene';

/** The world of the main scene, its lowest layer first. What lies on the layers has the points of the map. */
export const World = () => (
  <node name="World">
    <MainScene />
    <node name="SceneCamera">
      <Camera layers={LayerSelf.scene | LayerSelf.thing} />
    </node>
    <node name="MapNode" layer={LayerSelf.scene} />
    <node name="MapEffectNode" layer={LayerSelf.thing} />
    <node name="ItemNode" layer={LayerSelf.thing} />
    <node name="ThingNode" layer={LayerSelf.thing} />
    <node name="HeadNode" layer={LayerSelf.thing} />
    <node name="TopNode" layer={LayerSelf.thing} />
  </node>
);
