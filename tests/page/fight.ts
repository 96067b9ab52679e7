/** A great fight with the main interface over it, against PixiJS that only plays what was seen of such a fight. */
import { engine } from '#engine';
import { NetClient } from '#src/net/NetClient';
import { PlayerControl } from '#src/play/PlayerControl';
import { SkillControl } from '#src/skills/SkillControl';
import { ThingManager } from '#src/world/things/ThingManager';
import { Battle } from './battle';
import { Film } from './film';
import { enterGame } from './game';
import { ALL_FRAMES, compare, type Figure, rest, started } from './turns';

const FRAME = 1 / 60;
/**
 * Until all pictures of the fight are there, and the browser has translated what runs a few times in each frame: the film
 * is some hot loops, the game many small functions.
 */
const WARM = 2000;
const LENGTH = 300;

export async function fight(): Promise<Figure> {
  const renderer = await started;
  await enterGame();
  const things = ThingManager.instance;
  things.removeAllThing();
  const battle = new Battle(things.playerThing!.getLogicPos());
  const client = NetClient.getInstance();

  // What the server sends is written before: only the client is measured.
  const news = Array.from({ length: WARM + LENGTH + ALL_FRAMES }, () => battle.next(FRAME * 1000));
  let at = 0;
  const run = () => {
    for (const [id, body, type] of news[at]!.frames) client.onDealMessage(id, 0, 0, body, type);
    strike(news[at++]!.target);
    engine.step(FRAME);
  };
  await warm(run);
  await rest();
  const film = new Film();
  for (let i = 0; i < LENGTH; i++) {
    run();
    film.take();
  }
  film.close();

  const play = () => {
    film.play();
    renderer.render(film.stage);
  };
  await warm(play);
  const value = await compare(run, play);
  return { value, unit: 'x', limit: 1.4 };
}

async function warm(draw: () => void): Promise<void> {
  for (let i = 0; i < WARM; i++) {
    draw();
    if (i % 50 === 0) await new Promise((next) => setTimeout(next));
  }
}

/** The player fights as well. */
function strike(id: string): void {
  const target = ThingManager.instance.getThing(id);
  if (!target || SkillControl.isPublicCding()) return;
  PlayerControl.getInstance().doThingClick(target, false);
  SkillControl.useSkill();
}
