import { create } from '#src/net/message';
import { SkillMsg } from '#src/net/proto/messages';
import type { Role } from '../world';

/** Takes the place of a lower level. The key is the skill's id and its level in three digits. */
export function learn(role: Role, key: string): void {
  const { skills } = role.main;
  const known = skills.findIndex(({ id }) => id.slice(0, -3) === key.slice(0, -3));
  const skill = create(SkillMsg, { id: key });
  if (known < 0) skills.push(skill);
  else skills[known] = skill;
  role.session?.push(383, { id: Number(key), lefttime: -1 });
}
