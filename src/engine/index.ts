/**
 * Our 2D layer; it knows no word of the game. y points up, angles are degrees against the clock, opacity goes from 0 to
 * 255. Delays and movements are in seconds, clocks in milliseconds.
 */
export * from './affine';
export { appear } from './appear';
export {
  Asset,
  AudioClip,
  BitmapFont,
  BytesAsset,
  type FontData,
  JsonAsset,
  Sheet,
  type SheetData,
  type Slice,
  SpriteFrame,
  Texture,
} from './assetKinds';
export { assets, type Loaded } from './assets';
export { AudioSource } from './audio';
export { Component, type Made, type Type } from './component';
export { Align } from './controls/align';
export { Button } from './controls/button';
export { Draggable } from './controls/draggable';
export { EditBox, type EditPort } from './controls/editBox';
export { Grip } from './controls/grip';
export { Layout } from './controls/layout';
export { ProgressBar } from './controls/progress';
export { ScrollView } from './controls/scrollView';
export { Slider } from './controls/slider';
export { Toggle, ToggleGroup } from './controls/toggle';
export { WebView, type WebViewPort } from './controls/webView';
export * from './emitter';
export { advanceTweens, engine, type View } from './engine';
export { attempt, errors, report, warn } from './errors';
export { defer } from './frame';
export * from './handler';
export * from './host';
export { PointerInput } from './input/control';
export { containsScreen, holdsPress, isCovered, nodeAt, seenAt, showsAt } from './input/hit';
export { DOUBLE_CLICK, input, type RawPointer } from './input/input';
export { KeyCode, keyCodeAt } from './input/keys';
export { isValid, Life } from './life';
export { Node } from './node';
export * from './ports';
export { addPrefabs, clone, instantiate, Prefab, prefabSources } from './prefab';
export { loadScene, preloadScene, sceneName, sceneRoot, unloadScene } from './scenes';
export { screen } from './screen';
export * from './sprite';
export { face, registerFace } from './text/faces';
export { Label } from './text/label';
export { escapeRich } from './text/markup';
export { RichText } from './text/richText';
export type * from './text/run';
export { remeasure, Text } from './text/text';
export { type Easing, isMoving, stopTweens, Tween, tween } from './tween';
