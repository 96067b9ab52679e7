import { LanguageConst } from '#src/data/text/LanguageConst';
import { PlatformManager } from '#src/platform/PlatformManager';
import { GREAT_EVENTS } from '#src/sieges/greatEvents';
import { LingtuzhengduoView } from '#src/sieges/LingtuzhengduoView';
import { Box, Txt } from '#theme';
import { EventPage, Holder } from '../../pieces/events';

/** Each territory where it lies on the map, as parts of the picture's width and height. */
const PLACES = [
  [0, 0],
  [-0.29, 0.26],
  [0.27, -0.3],
  [0.26, 0.26],
] as const;

/** On a phone the picture is low. */
const room = () => (PlatformManager.isMobileGame ? { width: 760, height: 290 } : { width: 800, height: 420 });

export default () => (
  <EventPage view={<LingtuzhengduoView event={GREAT_EVENTS.land} />}>
    {PLACES.map(([x, y], i) => (
      <Box x={x * room().width} y={y * room().height} width={260} height={66}>
        <Txt
          as="headline"
          text={LanguageConst[`lingtu_${i + 1}` as 'lingtu_1']}
          outline={{ color: '#120A08', width: 3 }}
          y={18}
        />
        <Holder name={`txt_name${i + 1}`} y={-16} />
      </Box>
    ))}
  </EventPage>
);
