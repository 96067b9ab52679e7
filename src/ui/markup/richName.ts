import { GameUtils } from '../../data/GameUtils';
import { escapeRich } from '../../engine';

/** A player's name as it is shown, for texts with markup: whatever it holds prints as written. */
export const richName = (name: string): string => escapeRich(GameUtils.getRealName(name));
