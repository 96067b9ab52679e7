/** Who may wear what: `needToWear((role, row) => row.typeMain !== 13 || …)`, said by the feature to which the things belong. */
import type { RowOf } from '#src/data/config/rows/index';
import type { Role } from './Role';

type Rule = (role: Role, row: RowOf<'EquipsData'>) => boolean;
const rules: Rule[] = [];

export const needToWear = (rule: Rule): void => void rules.push(rule);
export const mayWear: Rule = (role, row) => rules.every((allows) => allows(role, row));
