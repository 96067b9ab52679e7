import { ConfigManager } from '../data/config/ConfigManager';
import { Component, Label } from '../engine';

/** What an NPC says to whoever comes, in the window that he opens. */
export class Greeting extends Component {
  npc = '';

  onLoad(): void {
    this.getComponent(Label)!.string = ConfigManager.getNpcFunParByNpcId(this.npc)?.desc ?? '';
  }
}
