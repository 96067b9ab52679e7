/** Key numbers as settings and tables hold them. */

type Signs<S extends string> = S extends `${infer Sign}${infer Rest}` ? Sign | Signs<Rest> : never;
const signs = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789';

/** Letters and digits (`KeyCode.Q`, `KeyCode[1]`) are the capital's character code. */
export const KeyCode = {
  ...(Object.fromEntries([...signs].map((sign) => [sign, sign.charCodeAt(0)])) as Record<
    Signs<typeof signs>,
    number
  >),
  PhoneBack: 6,
  Enter: 13,
  CtrlLeft: 17,
  Esc: 27,
  Space: 32,
  Delete: 46,
  BackQuote: 192,
  CtrlRight: 1017,
  KeypadEnter: 1013,
} as const;

const places: Record<string, number> = {
  Enter: KeyCode.Enter,
  ControlLeft: KeyCode.CtrlLeft,
  Escape: KeyCode.Esc,
  Space: KeyCode.Space,
  Delete: KeyCode.Delete,
  Backquote: KeyCode.BackQuote,
  ControlRight: KeyCode.CtrlRight,
  NumpadEnter: KeyCode.KeypadEnter,
  BrowserBack: KeyCode.PhoneBack,
};

/** The number of a key from the name of its place on the keyboard ("KeyQ", "Digit1"); 0 = not in use. */
export function keyCodeAt(place: string): number {
  return places[place] ?? KeyCode[/^(?:Key|Digit)(.)$/.exec(place)?.[1] as 'A'] ?? 0;
}

export function isEnter(code: number): boolean {
  return code === KeyCode.Enter || code === KeyCode.KeypadEnter;
}
