/*
 * Shows how much time for fighting without the player is left, offers one button to claim or buy
 * it, and lists the settings that matter for it. The options are constant; a row works out its
 * status each time it is drawn, so a changed setting needs no new data, only a redraw of the list.
 * Text and button follow three player attributes instead: showBtnText runs on load and for changes
 * of these, and also decides what the next click does.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { greenIf } from '../data/const/colours';
import { VipPermission } from '../data/const/vip';
import { mapRow } from '../data/mapRow';
import { GlobalData } from '../data/player/GlobalData';
import { LanguageConst } from '../data/text/LanguageConst';
import { Button, Label, Node, RichText } from '../engine';
import { DateUtils } from '../kit/DateUtils';
import { EventType } from '../kit/EventType';
import { format } from '../kit/format';
import { rooms } from '../kit/rooms';
import { TimeDisplay } from '../kit/TimeDisplay';
import { MsgId } from '../net/proto/MsgId';
import { BaseView } from '../ui/BaseView';
import { CmdUtils } from '../ui/CmdUtils';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { PopManager } from '../ui/pop/PopManager';
import { chooseMaps, chosenMaps, hangupMaps } from './hangupMaps';
import { SetManager } from './SetManager';
import { UserConfigConst as keys } from './UserConfigConst';

const OFFER = '2214';
/** With so many days left the privilege can be bought again. */
const SOON = 3;
/**
 * The order counts: showBtnText takes the values apart by position, as time, days and the mark
 * that something can be claimed.
 */
const ATTRIBUTES = [NET_ATT.guajiTime, NET_ATT.guijiday, NET_ATT.guajiTimeLingQu];

interface Option {
  readonly text: string;
  /** Where it is set. */
  readonly link?: string;
  /** The setting that must be on. */
  readonly needs?: string;
  /** What is shown then, and whether it is as the player would want it; by itself "on". */
  readonly status?: () => readonly [text: string, good: boolean];
}

const isOn = (on: boolean) => [on ? '开启' : '关闭', on] as const;

const options: readonly Option[] = [
  {
    text: '残血自动回城',
    link: 'open,SettingsDlg,1',
    needs: keys.autoUseBack,
    // Seen only while the switch in needs is on, so it is good whatever the percentage.
    status: () => [`低于${SetManager.getConfigVal(keys.useBackVPT, 0)}%`, true],
  },
  { text: '自动回收道具', link: 'open,RecyleDlg', needs: keys.autoRecycling },
  {
    text: '自动分解装备',
    link: 'open,ComposeDlg,1',
    status: () => isOn(!!rooms.recharge.checkPermission(VipPermission.AutoDecompose)),
  },
  { text: '包满自动下线', needs: keys.autoOfflineBagFull },
  {
    text: '自动前往挂机地图',
    link: 'open,AutoMapSetDlg',
    // Only the first chosen map is named, even if there are two. Without a name the status is not
    // good, which also lights the dot of the row.
    status() {
      const name = mapRow(chosenMaps()[0] ?? '')?.name;
      return [name || '未设置地图', !!name];
    },
  },
  { text: '自动买药', link: 'open,SettingsDlg,1', needs: keys.autoBuyDrug },
  { text: '筛选拾取道具', link: 'open,SettingsDlg,3', status: () => ['', true] },
];

/** Fighting on while the player is away: how long, and by which settings. */
export class AutoHangUpView extends BaseView {
  readonly #ui = this.refs({ list: List, txt_desc: RichText, btnGet: Button, btnTxt: Label, imgWord: Node });
  #go: () => void = () => {};

  override onLoad(): void {
    super.onLoad();
    const { list } = this.#ui;
    list.setData(options);
    const redraw = () => list.updateAll();
    this.hear(EventType.SET_CHANGE, redraw);
    this.hear(EventType.RECYLE_SET_CHANGE, redraw);
    this.hear(EventType.HB_RECYLE_SET_CHANGE, redraw);
    this.watch(ATTRIBUTES, this.showBtnText);
    this.showBtnText();
  }

  showBtnText(): void {
    const [time, days, claimable] = ATTRIBUTES.map((id) => GlobalData.playerData.getNetNumber(id)) as [
      number,
      number,
      number,
    ];
    const { txt_desc, btnGet, btnTxt, imgWord } = this.#ui;
    const { txt1, txt3 } = LanguageConst.lixianguaji_panel_show;
    const left = DateUtils.formatLeftTime(time, TimeDisplay.Display_100);
    const text = days > 0 ? format(txt1, left, days) : txt3;
    // Breaks the line between two coloured parts that touch; replace with a plain string changes
    // just the first such place.
    txt_desc.string = text.replace('</color><color', '</color><br/><color');
    const mayClaim = days > 0 && claimable === 1;
    // Claiming goes before everything else. With nothing to claim, 10 days left lock the button as
    // done for today, 3 days offer a renewal, and 0 days offer the first purchase.
    const isDone = days > SOON && !mayClaim;
    btnGet.interactable = !isDone;
    // Visible exactly when the button is there for buying.
    imgWord.active = !mayClaim && !isDone;
    this.#go = mayClaim ? this.#claim : buy;
    if (mayClaim) btnTxt.string = '领取挂机时长';
    else if (isDone) btnTxt.string = '今日已领取';
    else btnTxt.string = days > 0 ? '立即续费' : '立即开通';
  }

  onClick(): void {
    this.#go();
  }
  onOpenRule(): void {
    const { lixianguaji_guize_title_1: title, lixianguaji_guize_title_2: rules } = LanguageConst;
    PopManager.showRule(rules, title);
  }

  readonly #claim = () => {
    // Time without a map would be lost.
    const map = hangupMaps()[0];
    // If the player has chosen nothing, the first possible map is chosen for him before the
    // request goes out; if no map is possible, he claims all the same.
    if (!chosenMaps().length && map) chooseMaps([map.id]);
    // Nothing is done with the answer here, because the text and the button are drawn from the
    // watched attributes.
    this.ask(MsgId.C2S_296, null, () => {}, this.#ui.btnGet);
  };
}

const buy = () => rooms.recharge.sendRechargeById(OFFER);

/**
 * Draws one option and keeps no state of its own, so redrawing the list is enough to bring it up
 * to date.
 */
export class HangupOptionRow extends ListItem<Option> {
  readonly #ui = this.refs({ txt_name: Label, txt_status: Label, dot: Node, txt_link: Node });

  override updateByDataSource(): void {
    const { text, link, needs, status = () => isOn(true) } = this.dataSource!;
    const { txt_name, txt_status, dot, txt_link } = this.#ui;
    // A needed setting that is off wins over the option's own status: the return to town shows its
    // percentage only while it is switched on. An option with neither needs nor status would show
    // as on.
    const [shown, good] = needs && !SetManager.isOn(needs) ? isOn(false) : status();
    txt_name.string = text;
    txt_status.string = shown;
    txt_status.color = greenIf(good);
    // Marks only the option for the maps, which is recognised by its link; the text must stay
    // equal to the one in options.
    dot.active = !good && link === 'open,AutoMapSetDlg';
    // Going offline with a full bag has no link, so there is nothing for openOtherDlg to open.
    txt_link.active = !!link;
  }

  openOtherDlg(): void {
    CmdUtils.clickText(this.dataSource!.link);
  }
}
