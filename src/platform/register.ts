/*
 * Importing this module gives the platform room its way to log out.
 */
import { fillRoom } from '../kit/rooms';
import { NativeManager } from './NativeManager';

fillRoom('platform', {
  logout: () => NativeManager.logout(1),
});
