/*
 * Shows either the summed attributes of every look owned or the skills of one fashion. The total
 * is worked out at once from the wardrobe, while the skills wait for a reply that says how far
 * each has grown. Attribute values arrive as text, are turned into lists of numbers for adding or
 * multiplying, and go back to text for display.
 */
import { MagicManager } from '../data/attr/MagicManager';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { COLOR_CONST } from '../data/const/colours';
import { GlobalData } from '../data/player/GlobalData';
import { Node, RichText } from '../engine';
import { MyUtils } from '../kit/MyUtils';
import { MsgId } from '../net/proto/MsgId';
import type { Items2 } from '../net/proto/messages';
import { BaseDialog } from '../ui/BaseDialog';
import { paint } from '../ui/markup/HtmlUtils';
import { attributeTexts } from './attributeTexts';
import { isTitle, type Look, Wardrobe } from './Wardrobe';

/** What all that the player owns gives together, or what a fashion can do. */
export class ClothespressDescDlg extends BaseDialog {
  readonly #ui = this.refs({ title: Node, noAttrTips: Node, txtDesc: RichText });

  override refresh({ viewType, datas }: { readonly viewType: number; readonly datas: Look | null }): void {
    const { title, noAttrTips, txtDesc } = this.#ui;
    const isTotal = viewType === 0;
    // Empty for a single look, so the text is cleared until the reply fills it.
    const owned = isTotal ? Wardrobe.owned() : [];
    title.active = isTotal;
    noAttrTips.active = isTotal && !owned.length;
    txtDesc.string = attributeTexts(sumOf(owned))
      .map(({ text, color }) => paint(color, text))
      .join('<br/>');
    // Titles and a missing look end here: only a fashion has skills to ask about.
    if (isTotal || !datas || isTitle(datas)) return;
    this.ask(MsgId.C2S_862, { strValue: datas.id }, (growth) => {
      txtDesc.string = skills(datas, growth).join('<br/>');
    });
  }
}

type Values = readonly number[];
const job = () => GlobalData.playerData.job;
/**
 * A value may be one number or a range; flat makes a list of either.
 */
const valuesOf = (value: string): Values => [MagicManager.parseAttValue(value, job())].flat();

/** Each attribute once; of ranges both ends are added. */
function sumOf(looks: readonly Look[]): readonly [string[], string[]] {
  const sums = new Map<string, Values>();
  for (const look of looks) {
    const [keys, values] = Wardrobe.gives(look);
    keys.forEach((key, i) => {
      const [more, sum = []] = [valuesOf(values[i]!), sums.get(key)];
      // A single number counts for both ends: 66 to 110 plus 5 gives 71 to 115. For a new
      // attribute the sum begins at 0.
      const ends = Array.from({ length: Math.max(more.length, sum.length) }, (_, end) =>
        MyUtils.numAddFns(sum[end] ?? sum[0] ?? 0, more[end] ?? more[0]!),
      );
      sums.set(key, ends);
    });
  }
  // A Map keeps the order of insertion, so names and values still match by position.
  return [[...sums.keys()], [...sums.values()].map((ends) => ends.join(','))];
}

const { DEFAULT1: MAIN, DEFAULT2: SECOND, YELLOW, GREEN } = COLOR_CONST;

/**
 * An ordinary attribute gives one line. For addFakeSkill the parameter is the id of a skill, which
 * gives its name and description and, if it can grow, its progress.
 */
function skills({ skillAttr, skillAttrPars }: RowOf<'FashionData'>, { items }: Items2): string[] {
  return (skillAttr ?? []).flatMap((name, i) => {
    const par = skillAttrPars?.[i] ?? '';
    if (name !== 'addFakeSkill') return MagicManager.getMagicAttrTxt(name, par, undefined, true);
    const skill = ConfigManager.getData(DataFileName.FakeSkillData, par);
    if (!skill) return `不存在对应的伪技能id: ${par}`;
    const lines = [paint(MAIN, skill.name), paint(YELLOW, '技能效果：') + paint(SECOND, skill.desc)];
    // Written as a negation so that a missing maxCount also means a skill that does not grow.
    if (!(skill.maxCount > 1)) return lines;
    // The reply lists skills by id; one that is not in it has not grown, so its gains are shown as
    // 0.
    const count = items.find(({ strValue }) => strValue === par)?.intValue ?? 0;
    const gains = (skill.mainAttr ?? []).map((key: string, k: number) => {
      // The table holds the gain for one step, and both ends of a range grow: 10 to 20 at count 3
      // gives 30 to 60.
      const grown = valuesOf(skill.mainAttrPars?.[k] ?? '0').map((value) => MyUtils.numAccMul(value, count));
      return paint(GREEN, MagicManager.getMagicAttrTxt(key, grown.join(','), undefined, true));
    });
    return [
      ...lines,
      paint(MAIN, '成长进度：') + paint(GREEN, `${count}/${skill.maxCount}`),
      paint(MAIN, '当前属性：'),
      ...gains,
    ];
  });
}
