import { copyRecord } from '../../kit/copyRecord';
import { MyComponent } from '../MyComponent';
import { TipsManager } from './TipsManager';
import { AUTO_EVENT_TYPE, TIPS_TYPE, TOUCH_TYPE } from './tipsTypes';

/** Gives its node a tooltip. What it shows comes from the prefab, or from code through `setData`. */
export class TipsComp extends MyComponent {
  type: TIPS_TYPE = TIPS_TYPE.NORMAL_TIPS;
  autoReg: AUTO_EVENT_TYPE = AUTO_EVENT_TYPE.AUTO;
  defaultText = '';
  /** Buttons of an item's panel on the phone layout: 0 none, 1 those of the bag, 2 take off, 3 remove. */
  showBtnsType = 0;
  /** What shows it on the phone layout. */
  touchType: TOUCH_TYPE = TOUCH_TYPE.click;
  #isSet = false;

  override onLoad(): void {
    super.onLoad();
    // A window may have filled its parts before they load.
    if (this.#isSet) return;
    if (this.autoReg === AUTO_EVENT_TYPE.NO_AUTO) this.setData(null);
    else if (this.defaultText && this.type === TIPS_TYPE.NORMAL_TIPS) this.setData(this.defaultText);
  }

  /** A record is copied: what is shown is what it held now. */
  setData(data: unknown, type: TIPS_TYPE | null = null): void {
    this.#isSet = true;
    if (type !== null) this.type = type;
    const isRecord = typeof data === 'object' && data !== null && !Array.isArray(data);
    const { node, autoReg, showBtnsType } = this;
    TipsManager.registerTips(node, isRecord ? copyRecord(data) : data, this.type, autoReg, showBtnsType);
  }

  unRegisterTips(): void {
    TipsManager.unRegisterTips(this.node);
  }
}
