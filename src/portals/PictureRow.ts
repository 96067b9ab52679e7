/*
 * Adds an optional picture to a reward row, loaded from the "platimg/" folder after the base class
 * has filled in the rest.
 */
import { DownLoadUtils } from '../data/files/DownLoadUtils';
import { Sprite } from '../engine';
import { type Reward, RewardRow } from '../ui/RewardRow';

export interface PictureReward extends Reward {
  /** Beside its text, a file of "platimg/". */
  readonly picture?: string;
}

export class PictureRow extends RewardRow {
  readonly #ui = this.refs({ picture: Sprite });

  override updateByDataSource(): void {
    super.updateByDataSource();
    const { picture: file } = this.dataSource as PictureReward;
    const { picture } = this.#ui;
    // Set both ways, so a row that is given a reward without a file hides the picture of the one
    // before.
    picture.node.active = !!file;
    if (file) this.loadRemoteImg(DownLoadUtils.getImgUrl(`platimg/${file}`), picture);
  }
}
