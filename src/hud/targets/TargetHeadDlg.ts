/*
 * Shows the chosen player or monster: picture, name, life, buffs and, for a monster, who gets its
 * drops. A call of refresh looks the thing up by id, keeps it in fields and draws everything from
 * them, so the fields must be set before the drawing starts. Later events redraw single pieces
 * when they carry the same id. For a monster the server is also asked for the owner, and the reply
 * comes in through a listener set in onLoad. Drawing the life also decides whether the soul can be
 * captured.
 */
import { lootOf } from '../../bosses/loot';
import { NET_ATT } from '../../data/attr/NetAtt';
import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import type { RowOf } from '../../data/config/rows';
import { SKILL_TUJIANSHEHUN } from '../../data/const/skills';
import { ThingType } from '../../data/const/ThingConst';
import { GameUtils } from '../../data/GameUtils';
import { LanguageConst, textOf } from '../../data/text/LanguageConst';
import { containsScreen, Label, Node, ProgressBar, Sprite } from '../../engine';
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import { MyLog } from '../../kit/MyLog';
import { NetClient } from '../../net/NetClient';
import { MsgId } from '../../net/proto/MsgId';
import { PlatformManager } from '../../platform/PlatformManager';
import { PlayerControl } from '../../play/PlayerControl';
import { SetManager } from '../../settings/SetManager';
import { UserConfigConst } from '../../settings/UserConfigConst';
import { BuffManager } from '../../skills/BuffManager';
import { SkillControl } from '../../skills/SkillControl';
import { SkillManager } from '../../skills/SkillManager';
import { faceOf } from '../../social/faces';
import { anybody, type PlayerMenu } from '../../social/PlayerMenu';
import { type PlayerInfo, PlayerMenuManager } from '../../social/PlayerMenuManager';
import { BaseDialog } from '../../ui/BaseDialog';
import { ItemCell } from '../../ui/ItemCell';
import { List } from '../../ui/List';
import { MsgManager } from '../../ui/messages/MsgManager';
import { PoolManager, PoolType } from '../../ui/PoolManager';
import { UIDressComp } from '../../world/dress/UIDressComp';
import type { Thing } from '../../world/things/Thing';
import { ThingManager } from '../../world/things/ThingManager';
import { ThingMonster } from '../../world/things/ThingMonster';

/** `subType` of what a guild can take: its event follows the choice. */
const ALTAR = 1001;
/** Its soul can be captured from this share of its life on, and below so much life. */
const WEAK = { share: 0.2, life: 20_000_000 } as const;
/**
 * With this `type` in the server's reply the drops go to a team, and a suffix is put after the
 * owner's name.
 */
const TEAM = 1;
/** The ring around a monster's picture: common ones, bosses, and the rare ones by their quality. */
const RANKS = { common: '#9DB2BE', boss: '#FFC53A', rare: '#FF5A3C' } as const;
/**
 * Bosses of this quality or higher get the rare ring: 3 is still drawn as a boss, 4 as rare.
 */
const RARE = 4;
/** Of a figure, so much is seen from its head down. */
const BUST = 0.62;

const { net_hp, net_maxhp, net_level, net_zslevel, net_job, net_gender, net_name } = NET_ATT;

/** The player or monster that is chosen: how he is, and whose his drops will be. */
export class TargetHeadDlg extends BaseDialog<string> {
  /**
   * Events and replies are compared with this id. It is reset on closing, so that the same target
   * chosen again gets past the first check in refresh.
   */
  #id = '';
  #thing: Thing | null = null;
  /** Of a monster. */
  #row: RowOf<'MonsterData'> | null = null;
  readonly #ui = this.refs({
    head: Node,
    'head/icon': Sprite,
    portrait: Node,
    figure: UIDressComp,
    rank: Sprite,
    crest: Node,
    txtName: Label,
    barHp: ProgressBar,
    txtHp: Label,
    monster: Node,
    listMenu: Node,
    txtGuiShu: Label,
    btnDrop: Node,
    listDrop: Node,
    'items/view/content': Node,
    listBuff: List,
  });

  override onLoad(): void {
    super.onLoad();
    // Wraps a drawing method so that it runs for the chosen thing alone. The id is compared when
    // the event comes, so the listeners follow each new choice without being registered again.
    const ofTarget = (draw: () => void) => (id: string) => {
      if (id === this.#id) draw();
    };
    this.hear(EventType.THING_INJURY, ofTarget(this.#drawLife));
    this.hear(EventType.THING_HP_CHANGE, ofTarget(this.#drawLife));
    this.hear(EventType.UPDATE_BUFF, ofTarget(this.#drawBuffs));
    // Death closes the dialog by the base method, because the override in this class does no more
    // than clear the player's target.
    this.hear(
      EventType.THING_DEAD,
      ofTarget(() => super.onClickCloseBtn()),
    );
    // A press elsewhere closes the list of drops. The button is excepted because onDrops toggles
    // the list: if the press had already hidden it, the click would open it again.
    this.hear(EventType.MOUSE_DOWN_GLOBAL, (_uiPos, screenPos) => {
      const { listDrop, btnDrop } = this.#ui;
      if (![listDrop, btnDrop].some((node) => containsScreen(node, screenPos))) listDrop.active = false;
    });
    // The reply may come after another target was chosen, and the id keeps it from naming the
    // wrong owner.
    this.hearReply(MsgId.S2C_388, (owner) => {
      if (owner.id === this.#id) this.#drawOwner(owner);
    });
    // What follows runs on mobile alone, so listeners for every platform belong above this line.
    if (!PlatformManager.isMobileGame) return;
    EventCenter.instance.emit(EventType.SHOW_TOPBTN, false);
  }

  override refresh(id: string): void {
    // The same target is not drawn twice; its changes come through the events.
    if (id === this.#id) return;
    const thing = ThingManager.instance.getThing(id);
    // A thing that is gone or dead cannot be shown, so a dialog that is already open closes
    // instead of keeping the former target.
    if (!thing || thing.isDead()) {
      this.#id = '';
      super.onClickCloseBtn();
      return;
    }
    this.#id = id;
    this.#thing = thing;
    const data = thing.getData();
    // Some monsters look like players.
    const job = data.getNumber(net_job);
    // A thing that is no user still counts as a player when it has a job: job 0 makes it one, -1
    // does not.
    const isPlayer = thing.type === ThingType.THING_USER || job !== -1;
    const kind = data.getString(NET_ATT.net_template_id);
    // Without a row the capture of souls is skipped and there are no drops to list, which is what
    // players need.
    this.#row = isPlayer ? null : ConfigManager.getData(DataFileName.MonsterData, kind);
    const { monster, listMenu, listDrop, head, portrait, 'head/icon': face } = this.#ui;
    if (isPlayer) face.frame = faceOf({ vocation: job, sex: data.getNumber(net_gender) });
    head.active = isPlayer;
    portrait.active = !isPlayer;
    monster.active = !isPlayer;
    listMenu.active = isPlayer;
    // A list left open is closed for a player, but for a monster it stays open and is filled anew.
    if (isPlayer) listDrop.active = false;
    else this.#drawMonster(kind);
    this.#drawName(isPlayer);
    this.#drawLife();
    this.#drawBuffs();
  }

  #drawMonster(templateId: string): void {
    this.#drawPortrait();
    // Shows the general rule at once, so that the former monster's owner does not stay while the
    // server is asked.
    this.#drawOwner(null);
    if (this.#ui.listDrop.active) this.#fillDrops();
    NetClient.sendMsg(MsgId.C2S_388, { strValue: this.#id });
    // The event carries one object for an altar and no argument at all for other monsters. The
    // cast only satisfies the type of emit; spreading the empty array really passes nothing.
    const target = this.#row?.subType === ALTAR ? [{ templateId, targetId: this.#id }] : [];
    EventCenter.instance.emit(EventType.CHANGE_TARGET, ...(target as [(typeof target)[0]]));
  }

  #drawPortrait(): void {
    const { figure, rank, crest } = this.#ui;
    const isBoss = this.#thing instanceof ThingMonster && this.#thing.isBoss;
    crest.active = isBoss;
    rank.color = !isBoss ? RANKS.common : this.#row!.quality < RARE ? RANKS.boss : RANKS.rare;
    figure.changeRes(this.#row?.resId ?? 0);
    const { node } = figure;
    // Scales the figure so that 0.62 of its height fills the parent. With a parent 124 high and a
    // model of 200 the scale is 124 / (0.62 * 200) = 1, and y is 62 - 200 = -138, so a point 200
    // above the node's origin lies at 62, the parent's upper edge if its origin is in the middle.
    // A model height of 0 is replaced by the parent's height, which avoids a division by zero.
    const room = node.parent!.height;
    node.scale = room / (BUST * (figure.getModelHeight() || room));
    node.y = room / 2 - room / BUST;
  }

  #drawOwner(owner: { name: string; type: number } | null): void {
    const name = owner?.name && GameUtils.getRealName(owner.name);
    // The text key ends in the monster's drop rule: rule 2 reads `pc_guishu2`, and a missing row
    // or rule reads `pc_guishu0`.
    const rule = textOf(`pc_guishu${this.#row?.dropRule ?? 0}`);
    this.#ui.txtGuiShu.string = name ? `${name}${owner.type === TEAM ? LanguageConst.pc_gsteam : ''}` : rule;
  }

  #drawName(isPlayer: boolean): void {
    const data = this.#thing!.getData();
    // Rebirths are shown for players alone, and from 1 on: 2 rebirths at level 80 give "2转 80级 "
    // before the name.
    const rebirths = isPlayer ? data.getNumber(net_zslevel) : 0;
    const name = data.getString(net_name);
    this.#ui.txtName.string = [
      rebirths > 0 ? `${rebirths}转 ` : '',
      `${data.getNumber(net_level)}级 `,
      isPlayer ? GameUtils.getRealName(name) : name,
    ].join('');
  }

  /**
   * An arrow field keeps `this` when onLoad hands the function over as a plain value.
   */
  readonly #drawLife = (): void => {
    const data = this.#thing?.getData();
    if (!data) {
      MyLog.error('TargetHeadDlg 严重错误');
      return;
    }
    const life = data.getNumber(net_hp);
    // A maximum of 0 is replaced by 1 to avoid dividing by zero. The text rounds up, so a target
    // with 1 of 1000 life reads 1% and not 0%.
    const share = life / (data.getNumber(net_maxhp) || 1);
    this.#ui.barHp.progress = share;
    this.#ui.txtHp.string = `${Math.ceil(100 * share)}%`;
    this.#checkSoul(life, data.getNumber(net_maxhp));
  };

  /** Tells when the monster's soul can be captured, and does it where the player has set it so. */
  #checkSoul(life: number, maxLife: number): void {
    if (!this.#row || !SkillManager.getSkill(SKILL_TUJIANSHEHUN)) return;
    // Both limits must hold. Of 50,000,000 life the share allows up to 10,000,000; of 200,000,000
    // it would allow 40,000,000, but the fixed limit asks for less than 20,000,000. A dead monster
    // does not count as weak.
    const isWeak = life > 0 && life <= WEAK.share * maxLife && life < WEAK.life;
    const canUse = isWeak && Boolean(this.#row.isshehun);
    // Settings that were never made read as 0, which leaves the automatic capture off and sets no
    // least level for the monster.
    const least = SetManager.getConfigVal(UserConfigConst.autoSheHunLv, 0);
    const byItself = SetManager.getConfigVal(UserConfigConst.autoSheHun, 0) === 1;
    if (canUse && byItself && this.#thing!.getData().getNumber(net_level) >= least) {
      SkillControl.useSkill(SKILL_TUJIANSHEHUN, true);
    }
    // Sent at every drawing of life, also when false, so listeners learn when the monster has
    // recovered.
    EventCenter.instance.emit(EventType.TUJIAN_SHEHUN_CANUSE, canUse);
  }

  readonly #drawBuffs = (): void => {
    const buffs = BuffManager.getShownBuffs(this.#id);
    this.#ui.listBuff.setData(buffs);
    this.#ui.listBuff.node.active = buffs.length > 0;
  };

  // ---- what can be done with another player ----

  get #player(): PlayerInfo {
    // Read at each press, so the menu gets the guild and name the thing has at that moment.
    const data = this.#thing!.getData();
    return {
      id: this.#id,
      name: data.getString(net_name),
      serverId: data.getString(NET_ATT.net_serverid),
      familyId: data.getString(NET_ATT.net_guild_id),
      familyName: data.getString(NET_ATT.net_guild_name),
    };
  }

  onMenu(_event: unknown, action: PlayerMenu): void {
    PlayerMenuManager.doMenu(action, this.#player);
  }
  onMore(): void {
    PlayerMenuManager.open(this.#player, anybody);
  }

  // ---- what a monster may leave ----

  onDrops(): void {
    const { listDrop } = this.#ui;
    // An open list closes, a closed one opens when the monster has rewards, and otherwise a
    // message says that there is nothing to preview.
    if (listDrop.active) listDrop.active = false;
    else if (this.#row?.rewards?.length) this.#fillDrops();
    else MsgManager.showErrorText('暂无奖励预览');
  }

  #fillDrops(): void {
    const loot = lootOf(this.#row?.rewards);
    const { listDrop, 'items/view/content': content } = this.#ui;
    listDrop.active = loot.length > 0;
    // The cells must exist before they are filled below, one for each piece of loot.
    PoolManager.createItemByCount(content, loot.length, PoolType.ItemCell);
    for (const [i, item] of loot.entries()) content.children[i]?.getComponent(ItemCell)?.init(item);
  }

  /** The player has enough of it. */
  override onClickCloseBtn(): void {
    // Gives up the choice itself and not just the view of it.
    PlayerControl.getInstance().clearTarget();
  }

  override preClose(): void {
    // A count of 0 takes the cells out of the list before the dialog goes.
    PoolManager.createItemByCount(this.#ui['items/view/content'], 0, PoolType.ItemCell);
    this.#id = '';
    this.#thing = null;
    // Without an argument this tells that no altar is chosen, as it does for a common monster.
    EventCenter.instance.emit(EventType.CHANGE_TARGET);
    EventCenter.instance.emit(EventType.TUJIAN_SHEHUN_CANUSE, false);
  }
}
