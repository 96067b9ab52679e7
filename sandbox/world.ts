/** Who plays here. It is all kept in memory: a new start begins with an empty world. */
import { ItemIndex } from '#src/data/const/items';
import { create, type Plain } from '#src/net/message';
import {
  ItemMsg,
  LoginRes1,
  LoginRes2,
  LoginRes3,
  LoginRes4,
  PlayerAttribute,
  SkillMsg,
} from '#src/net/proto/messages';

export interface Account {
  readonly id: string;
  readonly roles: Role[];
}

let lastId = 10_000;
export const newId = (): string => String(++lastId);

/** A character. What the login tells of it is kept as it is sent, so whoever changes it changes it there. */
export class Role {
  readonly main: LoginRes1;
  /** Strengthening, gems, cards and the other ways to grow. */
  readonly growth = new LoginRes2();
  /** Wing, mount, artifact, footprint, pet and flying sword. */
  readonly appearance = new LoginRes3();
  readonly tasks = new LoginRes4();
  /** By container, an `ItemIndex`. */
  readonly items = new Map<number, ItemMsg[]>();

  /** Job 0 is the warrior, 1 the mage; sex 1 is male. */
  constructor(name: string, job: number, sex: number) {
    this.main = create(LoginRes1, {
      id: newId(),
      name: `s1.${name}`,
      serverId: '1',
      vocation: job,
      sex,
      lv: 1,
      mapId: '1001',
      x: 50,
      y: 50,
      roleCreateTime: Date.now(),
      money: 10_000,
      bindMoney: 10_000,
      gold: 100,
      bindGold: 1000,
      skills: [create(SkillMsg, { id: `${10_000 + 1000 * job}001` })],
      playerAttribute: create(PlayerAttribute, {
        curHp: 1000,
        maxHp: 1000,
        curMp: 500,
        maxMp: 500,
        minAttack: 20,
        maxAttack: 40,
        // 0 in either would be an endless step or an endless pause.
        moveSpeed: 100,
        attackSpeed: 1,
      }),
    });
    this.put(ItemIndex.packge, { id: '210001', count: 20 });
    this.put(ItemIndex.packge, { id: '210005', count: 20 });
    this.put(ItemIndex.packge, { id: '220501', count: 5 });
  }

  get id(): string {
    return this.main.id;
  }

  /** Puts an item into the container's first free slot. */
  put(container: number, values: Plain<ItemMsg>): ItemMsg {
    const items = this.items.get(container) ?? [];
    this.items.set(container, items);
    let slot = 0;
    while (items.some((item) => item.currentIndexY === slot)) slot++;
    const item = create(ItemMsg, {
      realId: newId(),
      count: 1,
      ...values,
      currentIndexX: container,
      currentIndexY: slot,
    });
    items.push(item);
    return item;
  }
}
