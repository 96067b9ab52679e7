import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import { TASK_STATUS, TASK_TYPE } from '../../data/const/tasks';
import { GlobalData } from '../../data/player/GlobalData';
import type { TaskRecord } from '../../data/player/records';
import { LanguageConst } from '../../data/text/LanguageConst';
import { Label, RichText, Sprite } from '../../engine';
import { format } from '../../kit/format';
import { MapManager } from '../../play/MapManager';
import { askToLeave, isShutIn } from '../../play/travel';
import { TaskManager } from '../../tasks/TaskManager';
import { ListItem } from '../../ui/ListItem';
import { PopManager } from '../../ui/pop/PopManager';
import { UIEffectComp } from '../../ui/UIEffectComp';

const { TASK_STATE_COMPLETE } = TASK_STATUS;
/** Points that the light around a finished task is high by itself. */
const EFFECT = 50;

/** By these names arrows of the guide find them. */
const NAMES: Readonly<Record<number, string>> = {
  [TASK_TYPE.TASK_MAINLINE]: 'main',
  [TASK_TYPE.TASK_RICHANG]: 'hunt',
};

/** A task in the tracker. A press does what comes next. */
export class MainTaskItem extends ListItem<TaskRecord> {
  readonly #ui = this.refs({ icon: Sprite, txtName: Label, txtContent: RichText, effect: UIEffectComp });

  /** Phones have pictures of their own. */
  protected get iconEnding(): string {
    return '';
  }

  override onLoad(): void {
    super.onLoad();
    this.node.on('size-changed', this.#surround, this);
    this.#surround();
  }
  /** What is to be done may take several lines. */
  #surround(): void {
    this.#ui.effect.node.scaleY = this.node.height / EFFECT;
  }

  override updateByDataSource(): void {
    const { config, status, count } = this.dataSource!;
    const { icon, txtName, txtContent, effect } = this.#ui;
    this.node.name = NAMES[config.type ?? 0] ?? 'task';
    icon.frame = `tasks/${config.flag || 'maiui_task_tuijian'}${this.iconEnding}`;
    txtName.string = config.name ?? '';
    txtContent.string = TaskManager.getTaskText(config, status, count);
    const isDone = status === TASK_STATE_COMPLETE;
    if (isDone && !effect.node.active) effect.play(effect.effectId, 0, -1);
    else if (!isDone) effect.node.active = false;
  }

  onPress(): void {
    const task = this.dataSource!;
    const { type, relayNpcId } = task.config;
    if (type === TASK_TYPE.TASK_CHUMO && task.status === TASK_STATE_COMPLETE) flyBack(relayNpcId ?? '');
    else if (task.id !== 'baguaboss') TaskManager.doTaskAction(task);
  }
}

/** To whoever takes a finished hunt; from another map only when the player agrees. */
function flyBack(npcId: string): void {
  const npc = ConfigManager.getData(DataFileName.Npc, npcId);
  if (!npc) return;
  const maps = MapManager.getInstance();
  const fly = () => maps.fly2Npc(npcId);
  if (npc.mapId === GlobalData.playerData.curMapId) fly();
  else if (isShutIn(npc.mapId)) askToLeave((mapId) => maps.leaveMap(mapId, { cmd: 'flynpc', pars: npcId }));
  else PopManager.showPop(format(LanguageConst.pop_1, npc.name), fly, null, { btnNum: 2 });
}
