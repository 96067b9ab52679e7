/** Who speaks, beside his words: `showSpeaker` of `src/tasks/speakers.ts` fills "face" and the seats. */
import { FACE_ROOM } from '#src/tasks/speakers';
import { Box, Pic, type Place } from '#theme';

/** He stands on the lower edge of a panel, and his head rises above it. */
export const Speaker = (place: Place) => <Pic name="face" frame="speakers/ache" {...place} />;

/** Keeps a row's first place for him. */
export const Seat = ({ number }: { number: number }) => (
  <Box name={`seat${number}`} width={FACE_ROOM} height={1} />
);
