/**
 * The columns that the game reads, one line each. A table without an interface gives plain records. Empty numbers
 * and lists are null, empty texts are empty.
 */
import type { DataFileName } from '../DataFileName';
import type { Row } from '../decode';
import type { ActivityRows } from './activities';
import type { AdviceRows } from './advice';
import type { BossRows } from './bosses';
import type { CardRows } from './cards';
import type { CoreRows } from './core';
import type { EquipRows } from './equip';
import type { FateRows } from './fates';
import type { GrowthRows } from './growth';
import type { GuideRows } from './guide';
import type { GuildRows } from './guild';
import type { ItemRows } from './items';
import type { LookRows } from './looks';
import type { OfferRows } from './offers';
import type { SiegeRows } from './sieges';
import type { SkillRows } from './skills';
import type { TaskRows } from './tasks';
import type { WorkshopRows } from './workshop';
import type { WorldRows } from './world';

/** By the file of the table. */
interface Rows
  extends ActivityRows,
    AdviceRows,
    BossRows,
    CardRows,
    CoreRows,
    EquipRows,
    FateRows,
    GrowthRows,
    GuideRows,
    GuildRows,
    ItemRows,
    LookRows,
    OfferRows,
    SiegeRows,
    SkillRows,
    WorkshopRows,
    TaskRows,
    WorldRows {}

/** For a table that is only known at run time a plain record. */
export type RowOf<T extends DataFileName> = [T] extends [keyof Rows] ? Rows[T] : Row;
