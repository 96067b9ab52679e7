/** The colours of the windows' grounds. */
import type { Stops } from './svg';

/**
 * A value is one colour, a pair of colours, or gradient stops of place and colour. The satisfies
 * clause checks this, while as const keeps the exact keys and values in the type.
 */
export const look = {
  ground: [
    [0, '#11304C'],
    [0.4, '#0E2C40'],
    [0.75, '#0C2B34'],
    [1, '#0A222C'],
  ],
  wood: [
    [0, '#F0BE7E'],
    [0.1, '#CF9254'],
    [0.6, '#A5683A'],
    [1, '#7A4525'],
  ],
  woodLight: '#FFEBC0',
  lip: '#D8EBC8',
  row: ['#12353D', '#0D2A33'],
  rowOn: ['#133158', '#0F2646'],
  rowSelected: ['#462B10', '#38220B'],
  tab: ['#7E5030', '#56341C'],
  tabHover: ['#A06A40', '#6E4526'],
  cell: ['#12323A', '#08181E'],
  edge: '#4A8286',
  field: '#05151B',
  hud: '#0A1E28',
} as const satisfies Record<string, string | readonly [string, string] | Stops>;
