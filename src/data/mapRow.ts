/** What the tables say of maps. */
import { ConfigManager } from './config/ConfigManager';
import { DataFileName } from './config/DataFileName';
import { GlobalData } from './player/GlobalData';

export const mapRow = (mapId: string) => ConfigManager.getData(DataFileName.MapData, mapId);
/** Of the one on which the player stands. */
export const currentMapRow = () => mapRow(GlobalData.playerData.curMapId);
