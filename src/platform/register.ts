import { fillRoom } from '../kit/rooms';
import { NativeManager } from './NativeManager';
import { PlatformManager } from './PlatformManager';

fillRoom('platform', {
  sendActionNode: (milestone) => PlatformManager.sendActionNode(milestone),
  logout: () => NativeManager.logout(1),
});
