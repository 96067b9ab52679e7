import { ThingType } from '../data/const/ThingConst';
import { MapManager } from '../play/MapManager';
import { PlayerControl } from '../play/PlayerControl';
import { MyComponent } from '../ui/MyComponent';

/** The skills under the right thumb, and who is attacked with them. */
export class MainFight extends MyComponent {
  onAttackMonster(): void {
    attack(ThingType.THING_MONSTER);
  }
  onAttackPlayer(): void {
    attack(ThingType.THING_USER);
  }
}

function attack(type: ThingType): void {
  const enemy = MapManager.getInstance().getNearEnemy(type);
  if (enemy) PlayerControl.getInstance().doThingClick(enemy);
}
