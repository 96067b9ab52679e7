/** Who speaks, beside his words: `showSpeaker` of `src/tasks/speakers.ts` fills "face" and the seats. */
import { FACE_ROOM } from '#src/tasks/speakers';
import { Greeting } from '#src/ui/Greeting';
import { Box, Panel, Pic, type Place, Txt } from '#theme';

/** He stands on the lower edge of a panel, and his head rises above it. */
export const Speaker = (place: Place) => <Pic name="face" frame="speakers/ache" {...place} />;

/** Keeps a row's first place for him. */
export const Seat = ({ number }: { number: number }) => (
  <Box name={`seat${number}`} width={FACE_ROOM} height={1} />
);

/** A face of the sheet "speakers", and what that NPC says to whoever comes. */
export const Host = ({ npc, face, ...place }: Place & { npc: string; face: string }) => (
  <Panel height={130} {...place}>
    <Pic frame={`speakers/${face}`} left={2} bottom={1} />
    <Txt left={FACE_ROOM + 16} right={18} align="left">
      <Greeting npc={npc} />
    </Txt>
  </Panel>
);
