/*
 * Draws a player's plate from the actor's record. Binding it, or changing one of the listed
 * settings, redraws nearly everything through onRefresh; a changed attribute runs just the methods
 * that the table names for it. Those methods take the record for granted, so the event handlers
 * and updateAttValue ask for it first: a plate in the pool has none. Colours come from nameColors,
 * and titles are left to TitleView, which keeps what has not changed.
 */
import { NET_ATT } from '../../data/attr/NetAtt';
import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import { ThingType } from '../../data/const/ThingConst';
import { GameUtils } from '../../data/GameUtils';
import { GlobalData } from '../../data/player/GlobalData';
import { LanguageConst } from '../../data/text/LanguageConst';
import { Label, Node, ProgressBar, Sprite } from '../../engine';
import { EventProxy } from '../../kit/EventProxy';
import { EventType } from '../../kit/EventType';
import { PlatformManager } from '../../platform/PlatformManager';
import { SetManager } from '../../settings/SetManager';
import { UserConfigConst } from '../../settings/UserConfigConst';
import { HeadBase } from './HeadBase';
import { nameColors, paintName } from './nameColors';
import { TitleView } from './TitleView';

const { showHpBar, showMpBar, showHpNum, showName, shieldTitle, shieldFenghao } = UserConfigConst;
/** Points. */
const FENGHAO_HEIGHT = 40;
/** The player knows his own titles, and wants to see what is behind them. */
const OWN_TITLE = 130;
/**
 * Only these keys lead to a redraw. A new setting that the plate reads must be added here, or it
 * takes effect only at the next binding.
 */
const SETTINGS: readonly string[] = [showHpBar, showMpBar, showHpNum, showName, shieldTitle, shieldFenghao];

/** What an attribute changes. */
const parts = {
  [NET_ATT.net_hp]: ['onHpChange'],
  [NET_ATT.net_mp]: ['onMpChange'],
  [NET_ATT.neiGongLv]: ['onMpChange'],
  [NET_ATT.net_maxhp]: ['onHpChange', 'onMpChange'],
  [NET_ATT.net_dead]: ['onHpChange', 'onMpChange'],
  [NET_ATT.net_name]: ['updateName'],
  [NET_ATT.net_guild_name]: ['updateName'],
  [NET_ATT.net_guild_title]: ['updateName'],
  [NET_ATT.net_pkvalue]: ['updateNameColor'],
  [NET_ATT.net_chengming]: ['updateNameColor'],
  [NET_ATT.net_group]: ['updateNameColor'],
  [NET_ATT.net_pk_relation]: ['updateNameColor'],
  [NET_ATT.net_title]: ['updateTitle'],
  [NET_ATT.net_map_title]: ['updateTitle'],
  [NET_ATT.map_show_title]: ['updateTitle'],
  [NET_ATT.net_fenghao_lv]: ['updateFengHao'],
  [NET_ATT.attr_sixtower_kill]: ['updateKillCount'],
  [NET_ATT.qq_dawankalv]: ['updateQqIcon'],
  [NET_ATT.attr_yinshen]: ['showYinshen'],
} as const satisfies Record<number, readonly (keyof HeadPlayer)[]>;

/** Over the player's own character and over others. */
export class HeadPlayer extends HeadBase {
  static override type = 'HeadPlayer';

  readonly #ui = this.refs({
    txtName: Label,
    txtGuildName: Label,
    barHp: ProgressBar,
    txtHp: Label,
    barMp: ProgressBar,
    title: [TitleView],
    fengHaoNode: TitleView,
    titleKillNode: Node,
    img: [Sprite],
    qq_icon: Sprite,
  });

  /**
   * The listeners belong to the plate and not to one actor, so each handler has to check that
   * there is a record.
   */
  override onLoad(): void {
    super.onLoad();
    const events = EventProxy.create(this.node);
    events.addEvent(EventType.SET_CHANGE, this.#onSetChange, this);
    events.addEvent(EventType.PK_RELATION_CHANGE, this.#onSidesChange, this);
    // Who holds the city shows in the guild line, which updateName writes.
    events.addEvent(EventType.CITY_HOLDER_CHANGE, () => this.data && this.updateName(), this);
  }

  /**
   * False as well while there is no record.
   */
  get #isSelf(): boolean {
    return this.data?.getNumber(NET_ATT.net_type) === ThingType.THING_SELF;
  }

  override updateByDataSource(): void {
    this.onRefresh();
    // Apart from onRefresh, because no setting has a say in whether somebody is invisible.
    this.showYinshen();
  }

  onRefresh(): void {
    // Visibility comes before the values: onHpChange writes the number only into an active label,
    // so in the other order a number just switched on would be old.
    this.#ui.barHp.node.active = SetManager.isOn(showHpBar, 1);
    this.#ui.txtHp.node.active = SetManager.isOn(showHpNum, 1);
    this.#ui.txtName.node.active = SetManager.isOn(showName, 1);
    this.onHpChange();
    this.onMpChange();
    this.updateName();
    this.updateFengHao();
    this.updateKillCount();
    this.updateTitle();
    this.updateQqIcon();
  }

  onHpChange(): void {
    const { txtHp, barHp } = this.#ui;
    // Life never shows below 0, and a maximum of at least 1 keeps the division sound: -5 of 0
    // reads "0/1" with an empty bar.
    const hp = Math.max(0, this.data!.getNumber(NET_ATT.net_hp));
    const max = Math.max(1, this.data!.getNumber(NET_ATT.net_maxhp));
    if (txtHp.node.active) txtHp.string = `${hp}/${max}`;
    barHp.progress = hp / max;
  }

  onMpChange(): void {
    const { barMp } = this.#ui;
    // The bar needs both the setting and a neiGongLv above 0, which is why that attribute leads
    // here in the table.
    barMp.node.active = SetManager.isOn(showMpBar, 1) && this.data!.getNumber(NET_ATT.neiGongLv) > 0;
    barMp.progress =
      this.data!.getNumber(NET_ATT.net_mp) / Math.max(1, this.data!.getNumber(NET_ATT.net_maxmp));
  }

  updateName(): void {
    const { txtName, txtGuildName } = this.#ui;
    txtName.string = GameUtils.getRealName(this.data!.getString(NET_ATT.net_name));
    txtGuildName.string = this.#guildLine();
    txtGuildName.node.active = txtGuildName.string !== '';
    this.updateNameColor();
  }

  #guildLine(): string {
    const guild = GameUtils.clipName(this.data!.getString(NET_ATT.net_guild_name));
    const post = this.data!.getNumber(NET_ATT.net_guild_title);
    // Without a guild this is empty and the line hides; without a post it is the guild's name
    // alone.
    if (!guild || post <= 0) return guild;
    const id = this.data!.getString(NET_ATT.net_guild_id);
    // An empty id must not count, or it would equal an empty id of the holder.
    const holdsCity = id !== '' && id === GlobalData.playerData.gongshaHanghuiId;
    const { hangHuiTitle, gongsha_title } = LanguageConst;
    // A post without a text adds nothing but the space.
    return `${guild} ${hangHuiTitle[post] ?? ''}${holdsCity ? gongsha_title : ''}`;
  }

  updateNameColor(): void {
    const [name, guild] = nameColors(this.data!);
    paintName(this.#ui.txtName, name);
    paintName(this.#ui.txtGuildName, guild);
  }

  /** A title that the map gives counts before the worn ones, and nothing hides it. */
  updateTitle(): void {
    const data = this.data!;
    const mapTitle = data.getString(NET_ATT.net_map_title);
    // Only a value of exactly 0 takes the worn titles away, the player's own too; the setting
    // hides just those of others.
    const shown =
      data.getValue(NET_ATT.map_show_title) !== 0 && (this.#isSelf || !SetManager.isOn(shieldTitle));
    // Ids fill the places by position: "12,,7" leaves the second one empty. Places beyond the list
    // get an empty id, and ids beyond the places are dropped.
    const ids = (mapTitle || (shown ? data.getString(NET_ATT.net_title) : '')).split(',');
    for (const [i, title] of this.#ui.title.entries()) {
      title.show(ConfigManager.getData(DataFileName.TitleData, ids[i] ?? ''));
      title.node.opacity = this.#isSelf ? OWN_TITLE : 255;
    }
  }

  updateFengHao(): void {
    const level = this.data!.getNumber(NET_ATT.net_fenghao_lv);
    // Without a level, or when hidden by the setting, the row is null, and show then clears the
    // place.
    const shown = level > 0 && (this.#isSelf || !SetManager.isOn(shieldFenghao));
    const row = shown ? ConfigManager.getData(DataFileName.FengHaoData, String(level)) : null;
    this.#ui.fengHaoNode.show(row && { resId: row.res, th: FENGHAO_HEIGHT });
  }

  /** Of the marks that count, those beyond the kills so far are grey. */
  updateKillCount(): void {
    // "3,5" shows five marks, the first three lit and the last two grey. An empty text gives a
    // total of 0 and hides them all.
    const [lit = 0, total = 0] = this.data!.getString(NET_ATT.attr_sixtower_kill).split(',').map(Number);
    this.#ui.titleKillNode.active = total > 0;
    this.#ui.img.forEach((mark, i) => {
      mark.node.active = i < total;
      mark.grey = i >= lit;
    });
  }

  updateQqIcon(): void {
    const frame = this.#badge();
    this.#ui.qq_icon.node.active = frame !== '';
    // An empty frame stays empty instead of becoming the path "head/".
    this.#ui.qq_icon.frame = frame && `head/${frame}`;
  }

  #badge(): string {
    const { platformInfo } = GlobalData.playerData;
    const level = this.data!.getNumber(NET_ATT.qq_dawankalv);
    if (PlatformManager.isQQgame()) {
      // The player's own level comes from the platform's data, the first of the two that is not 0;
      // that of others comes from their record.
      const shown = this.#isSelf ? platformInfo.dawankaTiyanLv || platformInfo.dawankaLv : level;
      return shown > 0 ? `qq_icon${shown}` : '';
    }
    const pid = this.#isSelf ? PlatformManager.pid : this.data!.getString(NET_ATT.pid);
    return PlatformManager.getPlatLogoName(pid, level);
  }

  /** Who is invisible stays a shade to himself. */
  showYinshen(): void {
    const hidden = Boolean(this.data!.getNumber(NET_ATT.attr_yinshen));
    // Others lose the whole plate. Both values are set each time, so becoming visible again, or a
    // new actor on this plate, undoes them.
    this.node.opacity = hidden && this.#isSelf ? 180 : 255;
    this.node.active = !hidden || this.#isSelf;
  }

  override updateAttValue(id: number): void {
    // An id that is not in the table changes nothing; net_maxhp redraws both bars.
    if (this.data) for (const part of parts[id as keyof typeof parts] ?? []) this[part]();
  }

  #onSetChange(key: string): void {
    if (this.data && SETTINGS.includes(key)) this.onRefresh();
  }

  /** The player has come to another side: an enemy may be one still, and yet have another colour. */
  #onSidesChange(): void {
    if (this.data) this.updateNameColor();
  }

  override unuse(): void {
    super.unuse();
    // The titles hold effects and pictures of their own, which letting go of the record does not
    // end.
    for (const title of [...this.#ui.title, this.#ui.fengHaoNode]) title.show(null);
  }
}
