import type { Values } from '../const/values';

/** Folders of pictures on the content server. */
export const IMG_URL_TYPE = {
  DEFAULT: '',
  SKILL_ICON: 'skillicon/',
  ICON_NAME: 'iconname/',
  KFHUIMG_NAME: 'kfimg/',
  TUJIAN_IMG: 'tujian/',
  BANGHUI_IMG: 'banghuiimg/',
  GUIDE_IMG: 'guide/',
} as const;
export type IMG_URL_TYPE = Values<typeof IMG_URL_TYPE>;

/** The paths by which `DownLoadManager` and the texture cache know the pictures of the content server. */
export class DownLoadUtils {
  /** The extension may come with or without its dot. */
  static getImgUrl(path: string, extension = '', folder: IMG_URL_TYPE = IMG_URL_TYPE.DEFAULT): string {
    const dot = extension && !extension.startsWith('.') ? '.' : '';
    return `images/${folder}${path}${dot}${extension}`;
  }

  static getSmallMapUrl(mapId: number | string): string {
    return DownLoadUtils.getImgUrl(`maps/${mapId}`, 'jpg');
  }

  static getTitleImgUrl(titleId: number | string): string {
    return DownLoadUtils.getImgUrl(`title/${titleId}`);
  }
}
