/** Learning and growing of skills. */
import type { RowOf } from '#src/data/config/rows/index';
import { create } from '#src/net/message';
import { MsgId } from '#src/net/proto/MsgId';
import { SkillMsg } from '#src/net/proto/messages';
import { row, rows } from '../tables';
import type { Role } from '../world';
import { did, witness } from '../world/deeds';

const find = ({ main }: Role, baseId: string) => main.skills.find(({ id }) => id.slice(0, -3) === baseId);

/** Takes the place of a lower level. The key is the skill's id and its level in three digits. */
export function learn(role: Role, key: string): void {
  const known = find(role, key.slice(0, -3));
  if (known) Object.assign(known, { id: key, currentExp: 0 });
  else role.main.skills.push(create(SkillMsg, { id: key }));
  role.session?.push(MsgId.S2C_383, { id: Number(key), lefttime: -1 });
  did(role, 'learn', key);
}

/** For so many milliseconds. As long as he has some of these, his own ones rest. */
export function lend(role: Role, keys: readonly string[], lefttime: number): void {
  for (const id of keys) {
    role.main.skills.push(create(SkillMsg, { id, lefttime }));
    role.session?.push(MsgId.S2C_383, { id: Number(id), status: 1, lefttime });
  }
}

export function forget(role: Role, key: string): void {
  role.main.skills = role.main.skills.filter(({ id }) => id !== key);
  role.session?.push(MsgId.S2C_383, { id: Number(key), type: 1, lefttime: -1 });
}

/** What a book teaches nobody learns by himself. */
const isWritten = ({ vocation: job, proIndex }: RowOf<'SkillData'>) =>
  rows('ItemData').some(
    ({ useAttr, useAttrPars, needJob }) =>
      useAttr?.[0] === 'M_AddSkill' && needJob === job && useAttrPars?.[0] === proIndex?.[1],
  );

/** The skills of its job that it has come to know at its level. */
function learnByLevel(role: Role): void {
  const { vocation: job, lv } = role.main;
  for (const skill of rows('SkillData')) {
    const isDue = skill.vocation === job && skill.lv === 1 && skill['needLv'] <= lv;
    if (isDue && !find(role, skill.id) && !isWritten(skill)) learn(role, skill.key);
  }
}

witness((role, deed) => {
  if (deed === 'rise') learnByLevel(role);
});

/** Whoever uses a skill gets better at it. */
export function practise(role: Role, { id, lvUpCost, lvUpCostPars, key }: RowOf<'SkillData'>): void {
  const skill = find(role, id);
  if (!skill || lvUpCost?.[0] !== 'spendShuLianDu') return;
  const need = Number(lvUpCostPars?.[0]);
  skill.currentExp += 10;
  if (skill.currentExp < need)
    role.session?.push(MsgId.S2C_384, { strValue: key, intValue: skill.currentExp });
  else learnNext(role, id);
}

/** How many levels of a skill are still to come. */
export function levelsAhead(role: Role, baseId: string): number {
  const known = find(role, baseId);
  return rows('SkillData').filter(
    ({ id, key }) => id === baseId && !(known && Number(key) <= Number(known.id)),
  ).length;
}

/** Its first level, or the one after that which is known; false when there is none. */
export function learnNext(role: Role, baseId: string): boolean {
  const known = find(role, baseId);
  const key = known ? String(Number(known.id) + 1) : `${baseId}001`;
  if (!row('SkillData', key)) return false;
  learn(role, key);
  return true;
}
