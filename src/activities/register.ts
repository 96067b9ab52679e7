import type { Managers } from '../boot/managers';
import { fillRoom } from '../kit/rooms';
import { ActiveConfigManager } from './ActiveConfigManager';
import { ActiveManager } from './ActiveManager';

const manager = () => ActiveManager.instance;

fillRoom('activities', {
  activeIsOpen: (id) => manager().activeIsOpen(id),
  getStatus: (id) => manager().getActiveStatus(id),
  getContainer: (id) =>
    (ActiveConfigManager.getOpenSvrActive(id) ?? ActiveConfigManager.getOperaActiveById(id))?.hdId ?? '',
  getListedTabs: (container) =>
    manager()
      .getTabs(container)
      .map(({ id }) => id),
  sendRefreshActive: () => manager().sendRefreshActive(),
  getActiveLeftTime: (id) => manager().getActiveLeftTime(id),
  getGongshaOpenLeftTime: () => manager().getGongshaOpenLeftTime(),
});

export const managers = {
  ActiveManager: {
    start: () => manager().init(),
    stop: () => ActiveManager.destroyInstance(),
  },
} satisfies Managers;
