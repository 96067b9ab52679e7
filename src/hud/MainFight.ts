/*
 * Sends the player against a near enemy of the chosen kind, or shows that kind's own message when
 * there is none.
 */
import { MapManager } from '../play/MapManager';
import { PlayerControl } from '../play/PlayerControl';
import { MyComponent } from '../ui/MyComponent';
import { MsgManager } from '../ui/messages/MsgManager';
import { kinds } from './targets/TargetListComp';

/**
 * Taken by position: if the order in kinds changed, each button would attack the other's targets.
 */
const [players, monsters] = kinds;

/** The skills under the right thumb, and who is attacked with them. */
export class MainFight extends MyComponent {
  onAttackMonster(): void {
    attack(monsters);
  }
  onAttackPlayer(): void {
    attack(players);
  }
}

function attack({ type, none }: (typeof kinds)[number]): void {
  const enemy = MapManager.getInstance().getNearEnemy(type);
  if (enemy) PlayerControl.getInstance().doThingClick(enemy);
  else MsgManager.showErrorText(none);
}
