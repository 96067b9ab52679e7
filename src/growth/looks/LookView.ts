import { COST_MONEY_TYPE } from '../../data/const/money';
import { SERVER_DOWN_TYPE } from '../../data/const/scenes';
import { ActionType, DIR, ModelType } from '../../data/const/ThingConst';
import { GameUtils } from '../../data/GameUtils';
import { Button, Label, Node, RichText, Sprite } from '../../engine';
import { EventType } from '../../kit/EventType';
import { getComFontTxt } from '../../kit/numbers';
import { SetManager } from '../../settings/SetManager';
import { SettingToggle } from '../../settings/SettingToggle';
import type { StepRow } from '../../ui/AttributeStep';
import { MoneyConsume } from '../../ui/MoneyConsume';
import { UIEffectComp } from '../../ui/UIEffectComp';
import { UIDressComp } from '../../world/dress/UIDressComp';
import { UserModelComp } from '../../world/dress/UserModelComp';
import { diamondsFor } from '../costs';
import { LadderView } from '../LadderView';
import { isDue, type LookLine, type Star } from './lines';

const RISEN = 500016;

/** A line that others see: its next star, and the looks of the levels that were reached, of which one is worn. */
export abstract class LookView extends LadderView {
  manager!: LookLine;
  /** The next level can be looked at, too. */
  looksAhead = false;
  /** Nobody sees it in the world, so there is nothing to choose. */
  isHidden = false;
  /** The next star is offered from its day on. */
  isDated = false;
  protected override readonly isShort = true;

  readonly #ui = this.refs({
    imgName: Sprite,
    txtLevel: Label,
    btnPrev: Node,
    btnNext: Node,
    btnWear: Button,
    worn: Node,
    imgMax: Label,
  });
  #level = 0;
  #look = 0;

  /** The id that the table gives for the page. */
  protected abstract showLook(id: number): void;
  protected showStar(_star: Star | null): void {}

  override onLoad(): void {
    super.onLoad();
    const { starEvent, wornEvent } = this.manager.line;
    this.hear(starEvent, () => {
      this.ladder.effect.play(RISEN);
      this.#draw();
    });
    this.hear(wornEvent, this.#drawChoice);
    for (const change of [EventType.ITEM_CHANGE, EventType.SET_CHANGE]) this.hear(change, this.#drawMissing);
  }

  override refresh(): void {
    this.#draw();
  }
  /** The look stays to which the player has turned. */
  override renew(): void {
    const level = this.#level;
    this.#draw();
    this.#browse(level);
  }

  #draw(): void {
    const { manager } = this;
    const { star } = manager;
    const [now, next] = [manager.getCfgByStar(star), manager.getCfgByStar(star + 1)];
    const isOpen = next !== null && (!this.isDated || isDue(next));
    const stars = star && (star % 10 || 10);
    this.showStep(manager.gives(now), isOpen ? manager.gives(next) : null, now?.needItem, stars);
    this.showStar(now);
    this.#drawMissing();
    for (const choice of this.node.findBelow(SettingToggle)) choice.node.active = isOpen;
    if (next && !isOpen) this.#ui.imgMax.string = `开服第${next.openday}天可继续升星`;
    this.#browse(manager.level);
  }

  /** What the next star takes in diamonds. Whoever presses on sees first that it is no longer paid in kind. */
  #drawMissing(): void {
    const { star, line } = this.manager;
    // Only some lines have the choice.
    const [price] = this.node.findBelow(MoneyConsume);
    if (!price) return;
    const before = price.node.active;
    const sum = SetManager.isOn(line.option!) ? diamondsFor(this.manager.getCfgByStar(star)?.needItem) : 0;
    price.node.active = sum > 0;
    if (!sum) return;
    price.init(sum, COST_MONEY_TYPE.GOLD_ALL);
    if (!before) this.ladder.btnRise.renew();
  }

  #browse(wanted: number): void {
    const { manager, looksAhead } = this;
    const first = manager.hasLook(0) ? 0 : 1;
    const level = Math.max(wanted, first);
    const row = manager.getCfgByLevel(level);
    const { imgName, txtLevel, btnPrev, btnNext } = this.#ui;
    this.#level = level;
    const look = Number(row?.UIres ?? row?.uires ?? row?.res ?? 0);
    if (look !== this.#look) this.showLook(look);
    this.#look = look;
    txtLevel.string = level > 0 ? getComFontTxt(level) : '';
    const name = row?.nameicon;
    if (name) this.loadRemoteImg(GameUtils.getDownSeverImgUrl(SERVER_DOWN_TYPE.ICON_NAME, name), imgName);
    btnPrev.active = level > first;
    btnNext.active = level < manager.level + Number(looksAhead) && manager.hasLook(level + 1);
    this.#drawChoice();
  }

  #drawChoice(): void {
    const { manager, isHidden } = this;
    const { btnWear, worn } = this.#ui;
    const mayWear = !isHidden && this.#level <= manager.level;
    const isWorn = this.#level === manager.wornLevel;
    btnWear.node.active = mayWear && !isWorn;
    worn.active = mayWear && isWorn;
  }

  onPrev(): void {
    this.#browse(this.#level - 1);
  }
  onNext(): void {
    this.#browse(this.#level + 1);
  }

  onRise(): void {
    const { rise, option } = this.manager.line;
    const choice = option ? { intValue: SetManager.getConfigVal(option, 0) } : null;
    this.ask(rise, choice, () => {}, this.ladder.btnRise);
  }
  onWear(): void {
    this.ask(this.manager.line.wear, { intValue: this.#level }, () => {}, this.#ui.btnWear);
  }
}

/** Mounts and pets. */
export class FigureLookView extends LookView {
  kind: ModelType = ModelType.Cloth;
  readonly #ui = this.refs({ model: UIDressComp });

  protected override showLook(id: number): void {
    this.#ui.model.changeRes(id, this.kind);
  }
}

/** What is light and no figure. */
export class LightLookView extends LookView {
  readonly #ui = this.refs({ light: UIEffectComp });

  protected override showLook(id: number): void {
    this.#ui.light.play(id, 0, -1);
  }
}

/** It has a skill of its own. */
export class ArtifactLookView extends LightLookView {
  readonly #ui = this.refs({ txtSkill: RichText });

  protected override showStar(star: Star | null): void {
    this.#ui.txtSkill.string = star?.skilldesc ?? '';
  }
  /** The skill's text tells of its chance. */
  protected override listed(steps: readonly StepRow[]): readonly StepRow[] {
    return steps.filter(([name]) => name !== '必杀一击');
  }
  protected override isRare([, , , color]: StepRow): boolean {
    return !!color;
  }
}

/** The player runs, and leaves them behind him. */
export class FootprintLookView extends LookView {
  readonly #ui = this.refs({ model: UserModelComp, step: [UIEffectComp] });

  override onLoad(): void {
    super.onLoad();
    this.#ui.model.changeRes({ wingId: -1, hunhuanLv: -1 }, ActionType.RUN, DIR.DIR_DOWN_RIGHT);
  }
  protected override showLook(id: number): void {
    for (const step of this.#ui.step) step.play(id, 0, -1);
  }
}
