import { assets, type BytesAsset } from '../../engine';
import { MyLog } from '../../kit/MyLog';
import { TimeManager } from '../../kit/TimeManager';
import { DownLoadManager, RETRY } from '../files/DownLoadManager';
import { tablesFile } from '../files/dataFiles';
import { readTables, unpack } from './archive';
import { DataFileName } from './DataFileName';
import { decodeTable, type Tables } from './decode';
import type { RowOf } from './rows';

/** These two come with the client, in an archive of their own. */
const NAME_TABLES: readonly string[] = [DataFileName.UserName1Data, DataFileName.UserName2Data];

/** Loads the tables and looks rows up. Keys are texts: a number finds nothing. Rows belong to everybody. */
export class ConfigTables {
  static _dataMap: Tables | null = null;
  /** The tables that the archive holds. */
  static dataTemplateMap: Set<string> | null = null;
  /** Whether all of them have been read. */
  static loadComp = false;

  static initMap(): void {
    ConfigTables._dataMap ??= new Map();
    ConfigTables.dataTemplateMap ??= new Set(
      Object.values(DataFileName).filter((file) => !NAME_TABLES.includes(file)),
    );
  }

  /** Starts from nothing and calls back once everything is there. It asks for the archive until it comes. */
  static loadAllConfig(done?: () => void): void {
    ConfigTables._dataMap = null;
    ConfigTables.loadComp = false;
    ConfigTables.initMap();
    const store = ConfigTables._dataMap!;
    DownLoadManager.getInstance().downLoad(tablesFile(), '.bin', (_path, asset) => {
      if (!asset) {
        MyLog.error('config load error');
        TimeManager.doOnce(() => store === ConfigTables._dataMap && ConfigTables.loadAllConfig(done), RETRY);
        return;
      }
      read(asset as BytesAsset, ConfigTables.dataTemplateMap!, store, () => {
        ConfigTables.loadComp = true;
        done?.();
      });
    });
  }

  /** The random names for new roles. */
  static loadNameZip(asset: BytesAsset | null, done?: () => void): void {
    if (!asset) return;
    // A store of their own: the large archive may begin with a new one at any time.
    const names: Tables = new Map();
    const add = () => {
      ConfigTables.initMap();
      for (const [file, table] of names) ConfigTables._dataMap!.set(file, table);
      done?.();
    };
    read(asset, NAME_TABLES, names, add, () => true);
  }

  static decodeData(file: string, text: string, store?: Tables): void {
    ConfigTables.initMap();
    for (const _ of decodeTable(file, text, store ?? ConfigTables._dataMap!));
  }

  /** All rows in file order; null for a table that is not there. */
  static getAllData<T extends DataFileName>(table: T): readonly RowOf<T>[] | null {
    return (ConfigTables._dataMap?.get(table)?._array as RowOf<T>[]) ?? null;
  }

  static getData<T extends DataFileName>(table: T, key: string): RowOf<T> | null {
    return (ConfigTables._dataMap?.get(table)?._cacheMap.get(key) as RowOf<T>) ?? null;
  }

  static getDataMap<T extends DataFileName>(table: T): ReadonlyMap<string, RowOf<T>> | null {
    return (ConfigTables._dataMap?.get(table)?._cacheMap as Map<string, RowOf<T>>) ?? null;
  }

  /** The value of a global parameter. */
  static getGlobalPars(key: string): string | null {
    return ConfigTables.getData(DataFileName.GlobalParsData, key)?.value ?? null;
  }

  /** NaN for a parameter that there is not. */
  static getGlobalInt(key: string): number {
    return Number(ConfigTables.getGlobalPars(key) ?? Number.NaN);
  }
}

async function read(
  asset: BytesAsset,
  files: Iterable<string>,
  store: Tables,
  done?: () => void,
  // A new load begins with a new store; what was still being read for the old one is dropped.
  wanted = () => store === ConfigTables._dataMap,
): Promise<void> {
  assets.pending++;
  try {
    await readTables(unpack(asset.bytes, files), store, wanted);
  } catch (error) {
    MyLog.error('config load error', error);
    return;
  } finally {
    assets.pending--;
  }
  if (wanted()) done?.();
}
