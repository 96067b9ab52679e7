import { ThingType } from '../data/const/ThingConst';
import { ThingManager } from '../world/things/ThingManager';

/** The other players in view. */
export const around = () => ThingManager.instance.getThingByType(ThingType.THING_USER, false);
