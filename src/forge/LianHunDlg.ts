/*
 * Shows four crafts in one dialog by giving a single page another craft and other place names for
 * each tab. Selecting a tab sets the title, writes both values onto the page and redraws it. The
 * page itself shows a level as a row of ten stars and plays an effect on the star that was lit
 * last.
 */
import { LanguageConst } from '../data/text/LanguageConst';
import { Label } from '../engine';
import { BaseDialog } from '../ui/BaseDialog';
import { StarRow } from '../ui/StarRow';
import { Tab } from '../ui/Tab';
import { UIEffectComp } from '../ui/UIEffectComp';
import type { Level } from './Craft';
import { CraftView } from './CraftView';
import type { CraftName } from './crafts';

const signs = '白羊 金牛 双子 巨蟹 狮子 处女 天秤 天蝎 射手 摩羯 水瓶 双鱼'.split(' ');
const STAR_LIT = 500016;
/** By tab. */
const SETS: readonly {
  readonly title: string;
  readonly craft: CraftName;
  readonly hints: readonly string[];
}[] = [
  { title: '装 备', craft: 'soul', hints: LanguageConst.placenames },
  { title: '星 座', craft: 'soulOfSigns', hints: signs },
  { title: '幽 冥', craft: 'soulOfRebirth', hints: LanguageConst.placenames },
  { title: '驯 龙', craft: 'soulOfDragons', hints: LanguageConst.placenames },
];

/** Ten levels are ten stars. */
export class SoulView extends CraftView {
  readonly #ui = this.refs({ stars: StarRow, spark: UIEffectComp });

  protected override celebrate(level: number): void {
    const { stars, spark } = this.#ui;
    // The remainder is 0 at each full ten, which must light the tenth star: level 13 finds star3,
    // level 20 finds star10.
    const lit = stars.node.getChild(`star${level % 10 || 10}`)!;
    // A star's position is relative to the row, so the row's own position is added.
    spark.node.setPosition(lit.x + stars.node.x, lit.y + stars.node.y);
    spark.play(STAR_LIT);
  }

  protected override drawChosen(now: Level | null, next: Level | null): void {
    super.drawChosen(now, next);
    const level = this.tools.levelOf(this.chosen);
    // Level 0 stays 0 and shows no star, while 10 and 20 show a full row rather than an empty one.
    this.#ui.stars.value = level && (level % 10 || 10);
  }
}

/** Refines the souls of four sets of worn things. */
export class LianHunDlg extends BaseDialog {
  readonly #ui = this.refs({ txtTitle: Label, tabs: Tab, page: SoulView });

  override onLoad(): void {
    super.onLoad();
    const { txtTitle, tabs, page } = this.#ui;
    tabs.bindSelectHandler((index) => {
      const { title, craft, hints } = SETS[index]!;
      txtTitle.string = title;
      // Must be written before the refresh, which draws from these values.
      Object.assign(page, { craft, hints });
      page.refresh(null);
    });
    // Comes after the handler is bound, so that this first selection can already fill the page.
    tabs.selectIndex = 0;
  }
}
