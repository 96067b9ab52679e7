/** What floats over heads: plates with all that they can show, and the numbers of a fight. */
import { SceneClock } from '#src/boot/SceneClock';
import { ViewResize } from '#src/boot/ViewResize';
import { NET_ATT as A } from '#src/data/attr/NetAtt';
import { type AttValue, NetData } from '#src/data/attr/NetData';
import { LayerSelf } from '#src/data/const/scenes';
import { MyComponent } from '#src/kit/MyComponent';
import { HeadBase } from '#src/world/dress/HeadBase';
import { BloodComp, Blood_Font as Font } from '#src/world/numbers/BloodComp';
import { ThingType } from '#src/world/ThingConst';
import { PoolManager, PoolType } from '#ui';
import { World } from '../../theme/world';

type Person = [name: string, attributes?: Record<number, AttValue>];

const guild = { [A.net_guild_name]: '凌霄阁', [A.net_guild_title]: 1 };
const hurt = { [A.net_hp]: 22_430, [A.net_maxhp]: 62_300 };
const power = { [A.neiGongLv]: 3, [A.net_mp]: 7450, [A.net_maxmp]: 12_000 };

const rows: [PoolType, ThingType, Person[]][] = [
  [
    PoolType.HeadPlayer,
    ThingType.THING_USER,
    [
      ['沈青岚', { ...guild, ...power }],
      ['云中鹤', { ...hurt, [A.net_pkvalue]: 12 }],
      ['铁衣', { ...guild, ...hurt, [A.net_pkvalue]: 31 }],
      ['苏小满', { [A.net_pkvalue]: 100, [A.attr_sixtower_kill]: '2,4' }],
      ['<b>白露</b>', { ...guild, [A.net_group]: 'red' }],
      ['顾长风', { ...power, [A.net_chengming]: 1 }],
    ],
  ],
  [
    PoolType.HeadMonster,
    ThingType.THING_MONSTER,
    [
      ['赤焰妖狐', hurt],
      ['镇山石傀', { [A.net_name_color]: '#ff9600' }],
      ['剩余 %s', { [A.net_disapear_time]: 754_000 }],
    ],
  ],
  [
    PoolType.HeadNpc,
    ThingType.THING_NPC,
    [
      ['白鹤仙翁', { [A.net_title]: '传功长老' }],
      ['百宝斋掌柜', { [A.net_title]: '装备回收' }],
    ],
  ],
  [
    PoolType.HeadItem,
    ThingType.THING_ITEM,
    [
      ['元宝', { [A.net_show_count]: 50 }],
      ['赤霄剑', { [A.net_name_color]: '#ff9600' }],
    ],
  ],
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
    PoolManager.getInstance()!.initPool(() => {
      for (const [i, [pool, type, people]] of rows.entries()) {
        for (const [k, person] of people.entries())
          this.#put(pool, type, person, k * 260 - 650, 260 - i * 190);
      }
    });
  }

  #put(pool: PoolType, type: ThingType, [name, attributes]: Person, x: number, y: number): void {
    const data = new NetData();
    const all = {
      [A.net_type]: type,
      [A.net_name]: name,
      [A.net_hp]: 100,
      [A.net_maxhp]: 100,
      ...attributes,
    };
    for (const [id, value] of Object.entries(all)) data.setValue<number>(Number(id), value);
    const node = PoolManager.create(pool)!;
    node.parent = this.node;
    node.active = true;
    const plate = node.getComponent(HeadBase)!;
    plate.dataSource = data;
    plate.setPos(x, y);
    plate.doSelected(true);
    if (type !== ThingType.THING_MONSTER) return;
    const target = { node, dir: 0, getModelHeight: () => -80 } as const;
    let next = 0;
    this.schedule(() => BloodComp.playBlood(target, ...hits[next++ % hits.length]!, 0, target), 0.45);
  }
}

export default () => (
  <node>
    <ViewResize />
    <SceneClock />
    <PoolManager />
    <World />
    <node layer={LayerSelf.thing}>
      <Heads />
    </node>
  </node>
);
