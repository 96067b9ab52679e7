/*
 * Shows an NPC's name and title, choosing between a picture and a text for the title. Both places
 * are written at each binding, so nothing of the plate's previous actor stays.
 */
import { NET_ATT } from '../../data/attr/NetAtt';
import { Label } from '../../engine';
import { HeadBase } from './HeadBase';
import { TitleView } from './TitleView';

export class HeadNpc extends HeadBase {
  static override type = 'HeadNpc';
  readonly #ui = this.refs({ txtName: Label, txtLevel: Label, imgTitle: TitleView });

  /** The title is a text, or the name of a picture. */
  override updateByDataSource(): void {
    this.updateName();
    const title = this.data!.getString(NET_ATT.net_title);
    // "elder.png" is loaded from "title/elder.png"; "Elder" goes into the text label.
    const isPicture = title.endsWith('png');
    this.#ui.imgTitle.show(isPicture ? { imgUrl: `title/${title}` } : null);
    this.#ui.txtLevel.string = isPicture ? '' : title;
    this.#ui.txtLevel.node.active = this.#ui.txtLevel.string !== '';
  }

  updateName(): void {
    this.#ui.txtName.string = this.data!.getString(NET_ATT.net_name);
  }

  override updateAttValue(id: number): void {
    if (this.data && id === NET_ATT.net_name) this.updateName();
  }

  /**
   * The base class lets go only of the record; the picture has to be dropped here.
   */
  override unuse(): void {
    super.unuse();
    this.#ui.imgTitle.show(null);
  }
}
