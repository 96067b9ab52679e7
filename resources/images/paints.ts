/** What things and clothes are made of: light, middle, dark, what lies deep, and how much it shines (0 cloth, 1 metal or glass). */
export const PAINTS = {
  gold: ['#FFF0B8', '#F0AE3C', '#9C5614', '#4A2308', 1],
  steel: ['#F4FAFF', '#A9BCCB', '#54697B', '#1C2833', 1],
  iron: ['#C9CFD8', '#76808F', '#3C4452', '#161A22', 0.7],
  jade: ['#C9FFE0', '#4DC592', '#17705A', '#06302A', 0.7],
  cinnabar: ['#FFB08C', '#E04A2C', '#8C1812', '#3A0806', 0.55],
  azure: ['#CFEFFF', '#4AA8EC', '#1A559C', '#08234A', 0.7],
  violet: ['#E9CCFF', '#A46CE8', '#552A96', '#220C44', 0.7],
  rose: ['#FFDCE8', '#F27BA6', '#A82E60', '#48102C', 0.5],
  bone: ['#FFFAEA', '#E2CFA6', '#957850', '#3E2E1A', 0.3],
  cream: ['#FFFFFF', '#FFF0CE', '#D9AE66', '#5C3C14', 0.7],
  leather: ['#F4C896', '#B87844', '#683A20', '#2A160B', 0.3],
  wood: ['#EABB7E', '#A66E3A', '#5E361A', '#281509', 0.3],
  dim: ['#A0907A', '#6E5C4A', '#3E3026', '#1C140E', 0.2],
  ink: ['#8D94AC', '#474E66', '#20243A', '#0B0D18', 0.6],
  glass: ['#FFFFFF', '#C4E2EE', '#6C9AB0', '#1E3A48', 1],
  leaf: ['#DDF59A', '#7CBB3C', '#2F6B22', '#12300E', 0.25],
  fire: ['#FFF9C8', '#FFA62E', '#D9371A', '#5A0E08', 0.5],
} as const;
/**
 * The names come from the table's keys, so a new row is at once a valid name and a misspelt one
 * fails to compile. Words cut out of a text and cast to this type, as regionsOf does, pass
 * unchecked.
 */
export type Paint = keyof typeof PAINTS;

/**
 * Leaves out the deep colour and the shine. slice gives a new array whose type has lost its fixed
 * length, so the cast restores the three.
 */
export const shades = (paint: Paint) => PAINTS[paint].slice(0, 3) as [string, string, string];
