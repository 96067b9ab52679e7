/*
 * Fills the plate from the actor's record when it is bound, and afterwards redraws only the parts
 * that a changed attribute touches. Life is hidden at first: choosing the monster shows it, and
 * update hides it again some time after the last change of life or the end of the choice. The
 * light under a flag lies on the map and not on the plate, so its id is kept in the record, and it
 * has to be taken away before the record is let go.
 */
import { NET_ATT } from '../../data/attr/NetAtt';
import type { NetData } from '../../data/attr/NetData';
import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import { COLOR_CONST } from '../../data/const/colours';
import { PK_RELATION } from '../../data/const/combat';
import { BANNER, OwnedMonster, ThingType } from '../../data/const/ThingConst';
import { GameUtils } from '../../data/GameUtils';
import { GlobalData } from '../../data/player/GlobalData';
import { Label, ProgressBar } from '../../engine';
import { SvrTimeUtils } from '../../kit/SvrTimeUtils';
import { TimeDisplay } from '../../kit/TimeDisplay';
import { SetManager } from '../../settings/SetManager';
import { UserConfigConst } from '../../settings/UserConfigConst';
import { TimerComp } from '../../ui/TimerComp';
import { MapBgLayer } from '../map/MapBgLayer';
import { HeadBase } from './HeadBase';
import { paintName } from './nameColors';
import { TitleView } from './TitleView';

const { DEFAULT1, WHITE, BLUE, RED, ENEMY, FRIEND } = COLOR_CONST;
/** Milliseconds for which life stays visible when nothing hurts the monster any more. */
const BLOOD_TIME = 10_000;

const FREE_FLAG = { color: WHITE, effect: 500053 };
const OWN_FLAG = { color: BLUE, effect: 500054 };
const ENEMY_FLAG = { color: ENEMY, effect: 500052 };

/** Over monsters and over what can be gathered. */
export class HeadMonster extends HeadBase {
  static override type = 'HeadMonster';
  /**
   * Server time of the last change of life or of the end of the choice, whichever came later;
   * BLOOD_TIME counts from here.
   */
  lastUpdateTime = 0;
  #showsBlood = false;

  readonly #ui = this.refs({
    txtName: Label,
    txtGuild: Label,
    barHp: ProgressBar,
    txtHp: Label,
    titleNode: TitleView,
  });

  /**
   * Life is hidden first, so refresh only notes the time and draws nothing. The name has to come
   * before the timer starts, because writing it gives the timer its format.
   */
  override updateByDataSource(): void {
    this.showBloodBar(false);
    this.updateName();
    this.updateTitle();
    this.refresh();
    const lifetime = this.data!.getNumber(NET_ATT.net_disapear_time);
    if (lifetime > 0) this.#timer.startTimer(lifetime);
  }

  refresh(): void {
    this.onHpChange();
    this.node.active = !this.data!.getBoolen(NET_ATT.net_dead);
  }

  updateName(): void {
    const { txtGuild } = this.#ui;
    const data = this.data!;
    const row = ConfigManager.getMonsterData(data.getString(NET_ATT.net_template_id));
    const type = data.getNumber(NET_ATT.net_type);
    let color = data.getString(NET_ATT.net_name_color) || DEFAULT1;
    let guild = '';
    // For an altar only the relation ENEMY gives the enemy colour; any other value, even a missing
    // one, counts as friendly.
    if (type === ThingType.THING_MONSTER && row?.subType === OwnedMonster.altar) {
      color = data.getValue(NET_ATT.net_pk_relation) === PK_RELATION.ENEMY ? ENEMY : FRIEND;
      guild = data.getString(NET_ATT.net_guild_name);
    } else if (type === ThingType.THING_COLLECT && row?.subType === BANNER) {
      // The owner decides both the colour of the name and the light on the ground, so a change of
      // the guild's name or of the relation, which leads here, renews the light too.
      const look = flagLook(data);
      color = look.color;
      guild = data.getString(NET_ATT.net_guild_name);
      this.updateDuoqiEffect(look.effect);
    }
    txtGuild.string = GameUtils.clipName(guild);
    paintName(txtGuild, color);
    txtGuild.node.active = guild !== '';
    this.#writeName(data.getString(NET_ATT.net_name), color);
  }

  /** What disappears soon counts down in its name. */
  #writeName(name: string, color: string): void {
    const { txtName } = this.#ui;
    // The countdown turns only the name red; the guild line keeps the colour chosen above.
    const counts = this.data!.getNumber(NET_ATT.net_disapear_time) > 0;
    paintName(txtName, counts ? RED : color);
    if (!counts) {
      txtName.string = name;
      return;
    }
    // The time takes the place of "%s" or else follows the name: "Gate (%s)" becomes "Gate ({0})",
    // and "Gate" becomes "Gate {0}".
    const format = name.includes('%s') ? name.replace('%s', '{0}') : `${name} {0}`;
    this.#timer.init(format, format.replace('{0}', '00:00:00'), TimeDisplay.Display_2);
  }

  /**
   * The timer sits on the node of the name label and must be there, since unuse stops it for every
   * monster, counting or not.
   */
  get #timer(): TimerComp {
    return this.#ui.txtName.getComponent(TimerComp)!;
  }

  /** Under the flag itself, on the ground. */
  updateDuoqiEffect(effectId: number): void {
    const data = this.data!;
    const [x, y] = [data.getNumber(NET_ATT.net_x), data.getNumber(NET_ATT.net_y)];
    // The id that lies there now. When a free flag becomes the player's own, 500053 is removed and
    // 500054 added; the same id again changes nothing, and 0 only removes.
    const before = data.getNumber(NET_ATT.monster_effect);
    if (effectId === before) return;
    if (before) MapBgLayer.instance?.remMapEffect(x, y, before);
    if (effectId) MapBgLayer.instance?.addMapEffect(x, y, effectId);
    data.setValue(NET_ATT.monster_effect, effectId);
  }

  updateTitle(): void {
    const monster = ConfigManager.getData(
      DataFileName.MonsterData,
      this.data!.getString(NET_ATT.net_template_id),
    );
    // Without a row for the monster the title gets an empty look and hides.
    this.#ui.titleNode.show(monster && ConfigManager.getData(DataFileName.TitleData, monster.title));
  }

  // ---- life: only of who is chosen, and for a while afterwards ----

  onHpChange(): void {
    // The time is noted even while life is hidden; drawing waits until it is shown.
    this.lastUpdateTime = SvrTimeUtils.timeStamp;
    if (this.#showsBlood) this.#drawBlood();
  }

  #drawBlood(): void {
    const hp = this.data!.getNumber(NET_ATT.net_hp);
    const max = this.data!.getNumber(NET_ATT.net_maxhp);
    this.#ui.txtHp.string = `${hp}/${max}`;
    this.#ui.barHp.progress = hp / max;
  }

  showBloodBar(shown: boolean): void {
    this.#showsBlood = shown;
    // Changes were not drawn while the bar was hidden, so it is brought up to date before it
    // appears.
    if (shown) this.#drawBlood();
    // Bar and number each follow their own setting; with both off, life still counts as shown.
    this.#ui.barHp.node.active = shown && SetManager.isOn(UserConfigConst.showHpBar, 1);
    this.#ui.txtHp.node.active = shown && SetManager.isOn(UserConfigConst.showHpNum, 1);
  }

  override doSelected(selected: boolean): void {
    super.doSelected(selected);
    // Life does not vanish with the choice: its time starts now. What has no maximum of life never
    // opens the bar here, which also avoids a division by zero at that moment.
    if (!selected) this.lastUpdateTime = SvrTimeUtils.timeStamp;
    else if (this.data?.getNumber(NET_ATT.net_maxhp)) this.showBloodBar(true);
  }

  override update(): void {
    if (!this.#showsBlood || this._isSelected) return;
    // With the last change at 5,000, life goes in the first frame after 15,000.
    if (SvrTimeUtils.timeStamp - this.lastUpdateTime > BLOOD_TIME) this.showBloodBar(false);
  }

  override updateAttValue(id: number): void {
    if (!this.data) return;
    switch (id) {
      case NET_ATT.net_hp:
      case NET_ATT.net_maxhp:
        this.onHpChange();
        break;
      case NET_ATT.net_dead:
        this.refresh();
        break;
      case NET_ATT.net_name:
      case NET_ATT.net_guild_name:
      case NET_ATT.net_pk_relation:
        this.updateName();
        break;
    }
  }

  /**
   * The light goes first: its place and id stand in the record, which the base class sets to null.
   */
  override unuse(): void {
    // Whoever holds the flag when it comes into view again, there is one light under it.
    if (this.data) this.updateDuoqiEffect(0);
    super.unuse();
    this.#timer.stop();
    this.#ui.titleNode.show(null);
  }
}

/**
 * The owner is a guild's id: empty means a free flag, the player's own guild id an own one, any
 * other an enemy's.
 */
function flagLook(flag: NetData) {
  const owner = flag.getString(NET_ATT.net_owner_id);
  if (!owner) return FREE_FLAG;
  return owner === GlobalData.playerData.getNetString(NET_ATT.net_guild_id) ? OWN_FLAG : ENEMY_FLAG;
}
