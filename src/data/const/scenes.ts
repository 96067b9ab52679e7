import type { Values } from './values';

export const SceneName = { zoneServer: 'zoneServer', main: 'main' } as const;
export type SceneName = Values<typeof SceneName>;

/** Render layers of the world: map tiles on `scene`, actors and their plates on `thing`. */
export const LayerSelf = { None: 0, scene: 1, thing: 2 } as const;
export type LayerSelf = Values<typeof LayerSelf>;

/** Picture folders of the content server. */
export const SERVER_DOWN_TYPE = {
  ICON_NAME: 0,
  KFHUIMG_NAME: 1,
  TUJIAN_IMG: 2,
  BANGHUI_IMG: 3,
  GUIDE_IMG: 4,
} as const;
export type SERVER_DOWN_TYPE = Values<typeof SERVER_DOWN_TYPE>;
