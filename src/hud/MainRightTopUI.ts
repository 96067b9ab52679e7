/*
 * Builds a box of hide switches from one table and ties it, a main switch and a sound button to
 * the settings. A click only writes settings through `put`; the toggles are drawn from the
 * settings again when SET_CHANGE names one of their keys. `shieldItemMap` links each row to its
 * key and is filled in `onLoad`, before the first drawing needs it. The box opens by pointing at
 * the main switch.
 */
import { enterScene, gameRelogin } from '../data/GameUtils.session';
import { clone, host, Label, Node, type Point, Toggle } from '../engine';
import { EventType } from '../kit/EventType';
import { PlatformManager } from '../platform/PlatformManager';
import { SetManager } from '../settings/SetManager';
import { UserConfigConst } from '../settings/UserConfigConst';
import { BaseView } from '../ui/BaseView';
import { CmdUtils } from '../ui/CmdUtils';
import { PopManager } from '../ui/pop/PopManager';

const config = UserConfigConst;
/** What can be hidden in the world. The main switch turns on only the marked ones. */
const shields: readonly (readonly [text: string, key: string, first?: true])[] = [
  ['屏蔽称号', config.shieldTitle],
  ['屏蔽封号', config.shieldFenghao],
  ['屏蔽魂环', config.shieldHunhuan],
  ['屏蔽翅膀', config.shieldWing],
  ['屏蔽拾取宠物', config.blockPickPet, true],
  ['屏蔽玩家', config.blockPlayer],
  ['屏蔽己方玩家', config.blockPKFriend, true],
  ['屏蔽特效', config.blockSkillEffect, true],
  ['屏蔽首领', config.blockBoss, true],
  ['屏蔽稀有首领', config.blockRareBoss, true],
];
/**
 * One button stands for both, so they are written together.
 */
const sounds = [config.musicOpen, config.soundOpen];

/**
 * Writes 1 or 0 under each key and saves once, after the last.
 */
function put(keys: readonly string[], on: boolean): void {
  for (const key of keys) SetManager.setConfig(key, on ? 1 : 0);
  SetManager.save();
}

/** Switches and windows beside the map, for players with a mouse. */
export class MainRightTopUI extends BaseView {
  readonly shieldItemMap = new Map<string, Toggle>();
  readonly #ui = this.refs({
    btnShield: Toggle,
    btnMusic: Toggle,
    refresh_btn: Node,
    shieldBoxNode: Node,
    shieldLayoutNode: Node,
    topShieldItem: Toggle,
  });

  override onLoad(): void {
    super.onLoad();
    const { btnShield, refresh_btn, shieldBoxNode, shieldLayoutNode, topShieldItem } = this.#ui;
    refresh_btn.active = PlatformManager.isQQgame() || PlatformManager.isLocal();
    // The map keeps the order of `shields`, on which `#draw` relies when it pairs toggles and
    // settings by index.
    for (const [text, key] of shields) {
      const row = clone(topShieldItem.node);
      row.getChild('label', Label)!.string = text;
      row.parent = shieldLayoutNode;
      this.shieldItemMap.set(key, row.getComponent(Toggle)!);
    }
    shieldBoxNode.active = false;
    btnShield.node.on('mouseenter', () => (shieldBoxNode.active = true), this);
    shieldBoxNode.on('mouseleave', () => (shieldBoxNode.active = false), this);
    // Leaving the box closes it, but a pointer that goes from the button straight elsewhere never
    // entered it; then a press outside does.
    this.hear(EventType.MOUSE_DOWN_GLOBAL, this.#pressed);
    this.hear(EventType.SET_CHANGE, (key) => {
      if (this.shieldItemMap.has(key) || sounds.includes(key)) this.#draw();
    });
    this.#draw();
  }

  /** Follows the settings, wherever they were changed. */
  #draw(): void {
    const { btnShield, btnMusic, topShieldItem } = this.#ui;
    const on = shields.map(([, key]) => SetManager.isOn(key));
    for (const [i, toggle] of [...this.shieldItemMap.values()].entries()) toggle.setChecked(on[i]!, false);
    // With one setting of the ten on, the topmost row stays unchecked while the main switch is
    // checked.
    topShieldItem.setChecked(!on.includes(false), false);
    btnShield.setChecked(on.includes(true), false);
    // Checked means silence: neither of the two is on.
    btnMusic.setChecked(!sounds.some((key) => SetManager.isOn(key, 1)), false);
  }

  /** One row, or all with the topmost. */
  onShieldItem(toggle: Toggle): void {
    // The topmost toggle is not in the map, so nothing is found for it and all keys are written.
    const own = [...this.shieldItemMap].find(([, item]) => item === toggle)?.[0];
    put(own ? [own] : [...this.shieldItemMap.keys()], toggle.isChecked);
  }

  onShield(toggle: Toggle): void {
    // Turning on writes the five marked keys; turning off writes all ten, or a row set by hand
    // would keep this switch checked.
    const on = toggle.isChecked;
    put(
      shields.filter(([, , first]) => first || !on).map(([, key]) => key),
      on,
    );
  }

  onMusic(toggle: Toggle): void {
    put(sounds, !toggle.isChecked);
  }

  #pressed(uiPos: Point): void {
    const { btnShield, shieldBoxNode } = this.#ui;
    if (!shieldBoxNode.containsUi(uiPos) && !btnShield.node.containsUi(uiPos)) shieldBoxNode.active = false;
  }

  onWindow(_event: unknown, name: string): void {
    CmdUtils.showOrHideDlg(name);
  }

  onRefresh(): void {
    const again = () => {
      if (PlatformManager.isLocal()) enterScene('main');
      else {
        // Stored before the new login begins, as a string.
        host.storage.set('autoEnter', 'true');
        gameRelogin();
      }
    };
    PopManager.showPop('是否刷新重新进入游戏？', again, null, {
      okStr: '刷新游戏',
      cancelStr: '取消',
      showClose: true,
    });
  }
}
