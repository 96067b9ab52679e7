import { NET_ATT } from '../../data/attr/NetAtt';
import { EffectConst } from '../../data/const/EffectConst';
import { ActionType, type DIR } from '../../data/const/ThingConst';
import { isValid } from '../../engine';
import { TimeManager } from '../../kit/TimeManager';
import { ThingUtils } from '../map/ThingUtils';
import { Thing } from './Thing';

/** The `mainType` of its row. */
const BOSS = 2;
/** Seconds. */
const FAREWELL = 1.4;

/** Gets its whole way from the server and walks it cell by cell. */
export class ThingMonster extends Thing {
  /** One direction for each cell that it has still to walk. */
  readonly mStepList: DIR[] = [];

  get isBoss(): boolean {
    return this._netData.getNumber(NET_ATT.net_monster_type) === BOSS;
  }

  addWalkPath(dir: number, count: number): void {
    for (let i = 0; i < count; i++) this.mStepList.push(dir as DIR);
  }

  doWalk(): void {
    const dir = this.mStepList.shift();
    if (dir === undefined) return;
    const { x, y } = ThingUtils.getOffsetPosByDir(this.getLogicPos(), dir);
    this.notifyWalk(dir, x, y);
  }

  override doDeadAction(): void {
    super.doDeadAction();
    if (this.isBoss) this.addEffect('slain', EffectConst.BOSS_DEATH, 101, 1);
  }

  /** A boss lies there until its end has been celebrated. */
  override onActionEnd(x: number, y: number): void {
    if (!this.isBoss || this.actionType !== ActionType.DIE) {
      super.onActionEnd(x, y);
      return;
    }
    const { id } = this;
    TimeManager.doOnce(() => {
      const isThere = isValid(this) && this.id === id && this.isDead();
      if (isThere && this.actionType === ActionType.DIE) super.onActionEnd(x, y);
    }, FAREWELL);
  }

  override doNextAction(): void {
    super.doNextAction();
    // What came in the middle of a step, such as a push, has its turn before the next one.
    if (this.isIdle && !this.isDead()) this.doWalk();
  }

  /** Stops on the cell where it is just now. */
  override cancleMoving(): void {
    this.mStepList.length = 0;
    if (!this.isMoving) return;
    const { x, y } = ThingUtils.pixesPos2LogicPos(this.node.x, this.node.y);
    this.notifyStopMove(x, y);
  }

  /** It strikes at once, in the middle of a step. */
  override notifyUseSkill(...skill: Parameters<Thing['notifyUseSkill']>): void {
    this.cancleMoving();
    super.notifyUseSkill(...skill);
  }
}
