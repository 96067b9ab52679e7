/*
 * Looks up the title that the item grants and shows it through `TitleView`, with a description of
 * what it gives. It extends `BaseView` directly, so it has none of the buttons that
 * `PanelWithButtons` adds.
 */
import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import { LanguageConst } from '../../data/text/LanguageConst';
import { Label, RichText, Sprite } from '../../engine';
import { BaseView } from '../../ui/BaseView';
import { TitleView } from '../../world/head/TitleView';
import { ItemManager } from '../ItemManager';
import type { Described } from './describe';
import { describeGrant, grantedBy } from './granted';

/** A title, as it is seen over a head. */
export class TitleTips extends BaseView<Described> {
  readonly #ui = this.refs({ glow: Sprite, txtName: Label, titleNode: TitleView, txtDesc: RichText });

  override updateByDataSource(): void {
    const item = this.dataSource!;
    const title = ConfigManager.getData(DataFileName.TitleData, grantedBy(item, 'M_TianJiaChengHao') ?? '');
    if (!title) return;
    const { name, magic, magicPars, titlehideatt, titleskill, desc } = title;
    const { glow, txtName, titleNode, txtDesc } = this.#ui;
    txtName.string = name;
    txtName.color = ItemManager.getItemColor(item.id);
    glow.color = txtName.color;
    titleNode.show(title);
    // Both lists are filtered by position in `magic`, so keys and values stay paired: with keys a,
    // b, c, values 1, 2, 3 and b named in `titlehideatt`, a, c and 1, 3 remain.
    const shown = (_: unknown, i: number) => !titlehideatt?.includes(magic![i]!);
    txtDesc.string = describeGrant(item, {
      text: LanguageConst.fashion_tips_3,
      name,
      kind: '称号',
      desc,
      skills: [titleskill],
      keys: magic?.filter(shown) ?? null,
      values: magicPars?.filter(shown) ?? null,
    });
  }
}
