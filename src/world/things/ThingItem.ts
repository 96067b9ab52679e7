import { NET_ATT } from '../../data/attr/NetAtt';
import { ThingBase } from './ThingBase';

/** A drop that lies on the ground. */
export class ThingItem extends ThingBase {
  /** Needs no room in the bag. */
  isVirtual = false;

  get templateId(): string {
    return this._netData.getString(NET_ATT.net_template_id);
  }
  updateNameShow(): void {}
  showEffect(_effectId: number, _aboveBody = false): void {}
  removeEffect(): void {}
}
