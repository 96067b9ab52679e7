/*
 * Draws one buff as an icon with a cooldown cover and hands the buff to its tips. A list fills it
 * through `updateByDataSource`, which passes on to `init`, so both ways give the same result.
 */
import { Sprite } from '../engine';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { CdMask } from '../ui/CdMask';
import { ListItem } from '../ui/ListItem';
import { TipsComp } from '../ui/tips/TipsComp';
import type { Buff } from '../world/things/Buff';
import { isForEver } from './buffTime';
import { SkillManager } from './SkillManager';

const SIZE = 30;

/** A buff as an icon; its cover grows as the time passes. */
export class BuffItemComp extends ListItem<Buff> {
  readonly #ui = this.refs({ imgIcon: Sprite, cdMask: CdMask });

  override updateByDataSource(): void {
    this.init(this.dataSource!);
  }

  override init(buff: Buff): void {
    const { imgIcon, cdMask } = this.#ui;
    this.loadRemoteImg(SkillManager.getSkillIcon(buff.model?.icon ?? ''), imgIcon);
    const { addTime, buffEnd, lock, lockEnd } = buff;
    // A running lock takes precedence over the end of the buff itself.
    const end = lock > 0 ? lockEnd : buffEnd;
    const left = Math.ceil(end - SvrTimeUtils.clientTime);
    cdMask.init(SIZE, SIZE, false, false, false);
    // The cover needs the rest and the whole span: added at 1000 and ending at 61000, a buff has
    // 45000 of 60000 left at 16000. Expired and endless ones start none.
    if (!isForEver(buff) && left > 0) cdMask.runCd(left, end - addTime);
    this.getComponent(TipsComp)!.setData(buff);
  }
}
