import { SERVER_DOWN_TYPE } from '../data/const/scenes';
import { GameUtils } from '../data/GameUtils';
import { Node, Sprite } from '../engine';
import { BaseView } from '../ui/BaseView';
import { type Card, TuJianManager as collection } from './TuJianManager';

/** A card that is locked lies in the dark. */
const DARK = '#54808F';
const LIGHT = '#FFFFFF';
/** Around the card, by its stones: after every five comes the next colour. */
const AURAS = ['#5AB8F6', '#B97AF0', '#F986AE', '#FFC53A'];
const STONES = 5;

export const cardPicture = (name: string): string =>
  GameUtils.getDownSeverImgUrl(SERVER_DOWN_TYPE.TUJIAN_IMG, name);

/** A monster's card as the player has it. */
export class CardPicture extends BaseView {
  readonly #ui = this.refs({
    aura: Sprite,
    face: Sprite,
    frame: Sprite,
    name: Sprite,
    seal: Node,
    stone: [Sprite],
  });

  show({ id, micon, kicon, name_icon }: Card): void {
    const { aura, face, frame, name, seal, stone } = this.#ui;
    const { lv, slv } = collection.record(id);
    this.loadRemoteImg(cardPicture(micon), face);
    this.loadRemoteImg(cardPicture(kicon), frame);
    this.loadRemoteImg(cardPicture(name_icon), name);
    for (const sprite of [face, frame]) sprite.color = lv ? LIGHT : DARK;
    seal.active = !lv;
    const step = Math.min(Math.floor(Math.max(slv - 1, 0) / STONES), AURAS.length - 1);
    const set = Math.min(slv - step * STONES, STONES);
    aura.node.active = slv > 0;
    aura.color = AURAS[step]!;
    stone.forEach((sprite, i) => {
      sprite.node.active = slv > 0;
      sprite.frame = `cards/stone-${i < set ? step : 'off'}`;
    });
  }
}
