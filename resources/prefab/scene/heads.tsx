/** What floats over heads: plates with all that they can show, and the numbers of a fight. */
import type { Node } from '#engine';
import { SceneClock } from '#src/boot/SceneClock';
import { ViewResize } from '#src/boot/ViewResize';
import { NET_ATT as A } from '#src/data/attr/NetAtt';
import { type AttValue, NetData } from '#src/data/attr/NetData';
import { LayerSelf } from '#src/data/const/scenes';
import { ThingType } from '#src/data/const/ThingConst';
import { MyComponent } from '#src/ui/MyComponent';
import { HeadBase } from '#src/world/head/HeadBase';
import { BloodComp, Blood_Font as Font } from '#src/world/numbers/BloodComp';
import { Pic } from '#theme';
import { PoolManager, PoolType } from '#ui';
import { World } from '../../pieces/world';

type Attributes = Record<number, AttValue>;

/**
 * Shared attribute sets, spread into several plates below, so one edit here changes each plate
 * that uses the set.
 */
const guild = { [A.net_guild_name]: '凌霄阁', [A.net_guild_title]: 1 };
const hurt = { [A.net_hp]: 22_430, [A.net_maxhp]: 62_300 };
const power = { [A.neiGongLv]: 3, [A.net_mp]: 7450, [A.net_maxmp]: 12_000 };

/**
 * Each pair joins the pool a plate is taken from with the thing type written into its data; the
 * two have to agree.
 */
const player = [PoolType.HeadPlayer, ThingType.THING_USER] as const;
const monster = [PoolType.HeadMonster, ThingType.THING_MONSTER] as const;
const npc = [PoolType.HeadNpc, ThingType.THING_NPC] as const;
const item = [PoolType.HeadItem, ThingType.THING_ITEM] as const;

/**
 * The position in this list also decides where a plate stands, and for monsters which number comes
 * first.
 */
const plates: [kind: readonly [PoolType, ThingType], name: string, attributes: Attributes][] = [
  [player, '沈青岚', { ...guild, ...power }],
  [player, '云中鹤', { ...hurt, [A.net_pkvalue]: 12 }],
  [player, '铁衣', { ...guild, ...hurt, [A.net_pkvalue]: 31 }],
  [player, '苏小满', { [A.net_pkvalue]: 100, [A.attr_sixtower_kill]: '2,4' }],
  [player, '<b>白露</b>', { ...guild, [A.net_group]: 'red' }],
  [player, '顾长风', { ...power, [A.net_chengming]: 1 }],
  [monster, '赤焰妖狐', hurt],
  [monster, '镇山石傀', { [A.net_name_color]: '#ff9600' }],
  [monster, '剩余 %s', { [A.net_disapear_time]: 754_000 }],
  [npc, '白鹤仙翁', { [A.net_title]: '传功长老' }],
  [item, '元宝', { [A.net_show_count]: 50 }],
  [item, '赤霄剑', { [A.net_name_color]: '#ff9600' }],
];

const hits: [font: Font, text: string][] = [
  [Font.gongji, '-9418'],
  [Font.baoji, 'b-28652'],
  [Font.diaoxue, '-1326'],
  [Font.xixue, '+2580'],
  [Font.attackword, 'w'],
  [Font.zhiming, 'z-31200'],
];

class Heads extends MyComponent {
  override onLoad(): void {
    // Plates are created inside the callback, not before it, because they come out of the pools.
    // The instance is taken as present, so PoolManager must be in the scene along with Heads.
    PoolManager.getInstance()!.initPool(() => {
      for (const [i, [[pool, type], name, attributes]] of plates.entries()) {
        const data = new NetData();
        // Full life is the default for every plate. The plate's own attributes are spread last and
        // win, so one with the hurt set ends at 22,430 of 62,300 and not at 100 of 100.
        const life = { [A.net_hp]: 100, [A.net_maxhp]: 100 };
        const all = { ...life, [A.net_type]: type, [A.net_name]: name, ...attributes };
        // Object.entries turns the numeric ids into strings, so they are made numbers again before
        // they are stored.
        for (const [id, value] of Object.entries(all)) data.setValue<number>(Number(id), value);
        const node = PoolManager.create(pool)!;
        node.parent = this.node;
        node.active = true;
        const plate = node.getComponent(HeadBase)!;
        plate.dataSource = data;
        // Six plates to a row, 260 apart and centred on zero: x runs from -650 to 650. Plate 7 is
        // the second of the lower row, at (-390, -60).
        plate.setPos((i % 6) * 260 - 650, i < 6 ? 200 : -60);
        plate.doSelected(true);
        if (type === ThingType.THING_MONSTER) this.#hit(node, i);
      }
    });
  }

  /** Again and again, somewhat below the plate. */
  #hit(node: Node, first: number): void {
    // Only a node, a direction and a height are supplied in place of a real thing. The negative
    // height is what brings the numbers below the plate.
    const target = { node, dir: 0, getModelHeight: () => -160 } as const;
    // Each monster keeps its own counter. Monsters stand at 6, 7 and 8, so they start with hits 0,
    // 1 and 2 and never show the same kind on the same turn.
    let next = first;
    this.schedule(() => BloodComp.playBlood(target, ...hits[next++ % hits.length]!, 0, target), 0.45);
  }
}

export default () => (
  <node>
    <ViewResize />
    <SceneClock />
    <PoolManager />
    <node layer={LayerSelf.thing}>
      <Pic frame="common/white" color="#6E9A4A" width={1920} height={910} />
      <Heads />
    </node>
    <World />
  </node>
);
