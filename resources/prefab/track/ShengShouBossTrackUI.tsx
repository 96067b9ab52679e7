/*
 * Fills a tracker panel with one list of lairs, 6 from top and bottom.
 */
import { ShengShouBossTrack } from '#src/bosses/trackers/ShengShouBossTrack';
import { Lairs, TrackerPanel } from '../../pieces/trackerPanel';

export default () => (
  <TrackerPanel>
    <ShengShouBossTrack />
    <Lairs name="list" top={6} bottom={6} />
  </TrackerPanel>
);
