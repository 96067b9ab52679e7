import { EffectConst } from '../../data/const/EffectConst';
import { assets, isValid, Node, Sheet, Sprite, tween } from '../../engine';
import { AudioManager, SoundName } from '../../settings/AudioManager';
import type { ThingModel } from '../things/ThingModel';

interface Moment {
  /** The effect behind the actor that belongs to the one before it. */
  readonly behind: number;
  /** Of the sheet "moments". */
  readonly word: string;
  readonly sound: string;
}

const MOMENTS: Readonly<Record<number, Moment>> = {
  [EffectConst.LEVEL_UP]: { behind: EffectConst.LEVEL_UP_BEHIND, word: 'level', sound: SoundName.LevelUp },
  [EffectConst.NEW_SKILL]: { behind: EffectConst.NEW_SKILL_BEHIND, word: 'skill', sound: SoundName.NewSkill },
  [EffectConst.RARE_FIND]: { behind: EffectConst.RARE_FIND_BEHIND, word: 'find', sound: SoundName.RareFind },
  [EffectConst.BOSS_DEATH]: {
    behind: EffectConst.BOSS_DEATH_BEHIND,
    word: 'slain',
    sound: SoundName.BossDeath,
  },
};

const SECONDS = 1.5;
/** Above the foot; higher actors have it over their heads. */
const [HEIGHT, OVER_HEAD] = [219, 40];
/** People are shown larger than they are drawn, and the word with them. */
const SIZE = 4 / 3;
const WORD_DEPTH = 102;

/** A great moment has light behind the actor, too, and one golden word that comes down in place of its name plate. */
export function celebrate(actor: ThingModel, effectId: number): void {
  const moment = MOMENTS[effectId];
  if (!moment) return;
  actor.addEffect(`behind${effectId}`, moment.behind, 1, 1);
  // Those of other players are seen, not heard.
  if (actor.isSelf || !actor.isPlayer) AudioManager.playSound(moment.sound);
  assets.load('moments', Sheet, () => {
    if (isValid(actor) && actor.isAttached()) showWord(actor, `moments/${moment.word}`);
  });
}

function showWord(actor: ThingModel, frame: string): void {
  actor.node.getChild('word')?.destroy();
  const word = new Node('word');
  word.zIndex = WORD_DEPTH;
  word.parent = actor.node;
  actor.node.sortChildren();
  word.setPosition(0, Math.max(HEIGHT, actor.getModelHeight() + OVER_HEAD));
  word.scale = 2.2 * SIZE;
  word.fade = 0;
  const sprite = word.addComponent(Sprite);
  sprite.autoSize = true;
  sprite.frame = frame;
  tween(word)
    .delay(0.06)
    .to(0.18, { scale: 0.92 * SIZE, fade: 1 }, 'sineOut')
    .to(0.1, { scale: SIZE })
    .delay(0.91)
    .to(0.25, { fade: 0, y: word.y + 18 * SIZE })
    .call(() => word.destroy())
    .start();

  const plate = actor.mHead?.node;
  if (!plate) return;
  plate.fade = 0;
  // By itself: the plate may serve somebody else by then.
  tween(plate)
    .delay(SECONDS - 0.2)
    .to(0.2, { fade: 1 })
    .start();
}
