import { ShengShouBossTrack } from '#src/bosses/trackers/ShengShouBossTrack';
import { Lairs, rowsHeight, TrackerPanel } from '../../pieces/trackerPanel';

export default () => (
  <TrackerPanel height={rowsHeight()}>
    <ShengShouBossTrack />
    <Lairs name="list" top={6} bottom={6} />
  </TrackerPanel>
);
