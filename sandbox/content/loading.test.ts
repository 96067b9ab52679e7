/*
 * Runs the client's real loading sequence, without a display, against a sandbox server started for
 * the test, once as desktop and once as phone. Each stage starts in the callback of the one
 * before: first the paths, then the tables, then the models.
 */
import { expect, test } from 'vitest';
import { ConfigManager } from '#src/data/config/ConfigManager';
import { DataFileName } from '#src/data/config/DataFileName';
import { BinManager } from '#src/data/files/BinManager';
import { DownLoadManager } from '#src/data/files/DownLoadManager';
import { LoaderManager } from '#src/data/files/LoaderManager';
import { settle, startHeadless } from '#src/engine/headless';
import { PlatformManager } from '#src/platform/PlatformManager';
import { download } from '../../tests/network';
import { startSandbox } from '../server';

test.each([false, true])(
  'the client starts with what the content server gives it (phone: %j)',
  async (phone) => {
    const sandbox = await startSandbox();
    startHeadless({ files: download });
    // The loaders must find the sandbox's address here before they start.
    Object.assign(PlatformManager, { cdnUrl: `${sandbox.url}/subres/`, isMobileGame: phone });

    const steps: string[] = [];
    DownLoadManager.getInstance().init();
    DownLoadManager.getInstance().initRemoteConfig(() => {
      steps.push('paths');
      ConfigManager.loadAllConfig(() => {
        steps.push('tables');
        LoaderManager.loadBinConfig(() => steps.push('models'));
      });
    });
    await settle();
    await sandbox.close();
    // The whole list is compared, so a stage that never called back, or called back twice, fails
    // too.
    expect(steps).toEqual(['paths', 'tables', 'models']);
    expect(ConfigManager.getData(DataFileName.MapData, '1001')?.name).toBe('青丘原');
    expect(BinManager.getInstance().getFrameZOrder(0)).not.toBeNull();
  },
);
