/** What happens where the areas of a map begin and end. */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { MsgManager } from '../ui/messages/MsgManager';

/** The player enters an area, or leaves it. */
export function doAreaEvent(mapId: string, areaId: number, isEntering: boolean): void {
  // Both directions of an area share one row, so entering area 3 of map 1001 and leaving it both
  // look up `1001_3`.
  const row = ConfigManager.getData(DataFileName.MapAreaEventsData, `${mapId}_${areaId}`);
  if (!row) return;
  const happens = isEntering
    ? [
        [row.enterPro, row.enterPars],
        [row.validEventPro, row.validEventPars],
      ]
    : [
        [row.exitPro, row.exitPars],
        [row.invalidEventPro, row.invalidEventPars],
      ];
  for (const [kind, parameter] of happens) {
    // A pair with either cell empty is skipped, and the other pair still runs.
    if (!kind || !parameter) continue;
    EventCenter.instance.emit(EventType.ACTIVE_AREA_CHANGE, parameter);
    // The event above goes out for any kind; these two also show the parameter itself as the text.
    if (kind === 'areasafe' || kind === 'areaWord') MsgManager.showError(parameter);
  }
}
