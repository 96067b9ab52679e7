/*
 * Shows for each title of the tower the figure and name of its holder, or a vacant place. The
 * order of TOWER_TITLES ties data to layout: one index picks the title, the model, the nobody node
 * and the name of a place. onLoad fills in the titles once. refresh empties the places and then
 * fills those that the reply names.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { GameUtils } from '../data/GameUtils';
import { Label, Node } from '../engine';
import { MsgId } from '../net/proto/MsgId';
import { UserModelComp } from '../world/dress/UserModelComp';
import { TitleView } from '../world/head/TitleView';
import { EventView } from './EventView';

/** The titles of the tower, from left to right. */
export const TOWER_TITLES = ['ldlh02', 'ldlh03', 'ldlh01'] as const;

/** Who has come out of the tower with a title, and when the next ones are fought for. */
export class LiudaolunhuiView extends EventView {
  readonly #ui = this.refs({
    title: [TitleView],
    model: [UserModelComp],
    nobody: [Node],
    txtName: [Label],
  });

  override onLoad(): void {
    super.onLoad();
    for (const [i, id] of TOWER_TITLES.entries()) {
      this.#ui.title[i]!.show(ConfigManager.getData(DataFileName.TitleData, id));
    }
  }
  override refresh(): void {
    super.refresh();
    // Done before asking, since the reply is only used to fill places. A title that has lost its
    // holder would otherwise keep the old figure.
    for (const i of TOWER_TITLES.keys()) this.#show(i, false);
    this.ask(MsgId.C2S_1551, null, ({ list }) => {
      for (const holder of list) {
        // "ldlh03" gives 1, the middle place. A title that is not in the table gives -1 and is
        // skipped.
        const i = TOWER_TITLES.indexOf(holder.titleId as (typeof TOWER_TITLES)[number]);
        if (i < 0) continue;
        this.#show(i, true, GameUtils.getRealName(holder.name));
        this.#ui.model[i]!.showPlayer(holder);
      }
    });
  }

  #show(i: number, isHeld: boolean, name = ''): void {
    const { model, nobody, txtName } = this.#ui;
    model[i]!.node.active = isHeld;
    nobody[i]!.active = !isHeld;
    // A holder whose name comes out empty is shown as 虚位以待 too, though his figure stands there.
    txtName[i]!.string = name || '虚位以待';
  }
}
