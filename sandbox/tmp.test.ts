/*
 * Dumps the rows of ItemData as text, one line each with bars between the fields; /tmp/economy
 * must already exist, since writeFileSync creates no folders.
 */
import { writeFileSync } from 'node:fs';
import { test } from 'vitest';
import { rows } from './tables';
test('x', () => {
  const out: string[] = [];
  for (const r of rows('ItemData') as any[])
    out.push([r.itemId, r.name, 'lv' + (r.needLv ?? ''), r.canUse ? (r.useAttr ?? []).join() + ' ' + (r.useAttrPars ?? []).join(';') : '', r.openType?.join() ?? '', r.foreverTimes ? 'x' + r.foreverTimes : '', r.desc, r.desc2 ?? '', r.getWay ?? ''].join(' | '));
  writeFileSync('/tmp/economy/items.txt', out.join('\n'));
});
