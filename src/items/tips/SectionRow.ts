import { clone, Label, type Node, RichText } from '../../engine';
import { MyComponent } from '../../ui/MyComponent';
import type { Section } from './describe';

/** A part of a tooltip: its title, a remark beside it, and its text. */
export class SectionRow extends MyComponent<Section> {
  readonly #ui = this.refs({ txtTitle: Label, txt: Label, txtDesc: RichText });

  override updateByDataSource(): void {
    const { title, subtitle = '', subtitleColor = '#00FF00', text } = this.dataSource!;
    const { txtTitle, txt, txtDesc } = this.#ui;
    txtTitle.string = title;
    txt.string = subtitle;
    txt.color = subtitleColor;
    txtDesc.string = text;
  }

  /** Fills a column with sections. Its first child is the template, and nodes are used again. */
  static fill(column: Node, sections: readonly Section[]): void {
    while (column.children.length < sections.length) clone(column.children[0]!).parent = column;
    column.children.forEach((node, i) => {
      node.active = i < sections.length;
      if (sections[i]) node.getComponent(SectionRow)!.dataSource = sections[i];
    });
    column.active = sections.length > 0;
  }
}
