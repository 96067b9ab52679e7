/** Hours without a new guild, as "day#before,from then on" says. */
export function exitHours(rule: string, openDay: number): string {
  const [day, hours = ''] = rule.split('#');
  const [before = '', after = ''] = hours.split(',');
  return openDay >= Number(day) ? after : before;
}
