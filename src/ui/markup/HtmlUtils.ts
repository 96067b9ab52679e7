/**
 * Builds the markup of rich texts. What a player wrote goes through `escapeRich` before it comes here; the parameters
 * of links take any text as it is.
 */
const span = (tag: string, value: string | number, text: string | number) =>
  `<${tag}=${value}>${text}</${tag}>`;

export const paint = (color: string, text: string | number): string => span('color', color, text);

function getHtmlTxt(text: string, color = '', size = 0, bold = false): string {
  let html = color ? span('color', color, text) : text;
  if (size > 0) html = span('size', size, html);
  return bold ? setBold(html) : html;
}

const setBold = (text: string) => `<b>${text}</b>`;
const addUnderline = (text: string) => `<u>${text}</u>`;
const addOutline = (text: string, color = 'black') => `<outline color=${color} width=1>${text}`;

/** The parameter stands in quotes inside a tag: signs that would end it there are spelled out. */
const spelledOut = (parameter: unknown) =>
  JSON.stringify(parameter ?? null).replace(/['<>&]/g, (sign) => `\\u00${sign.charCodeAt(0).toString(16)}`);

/** A text that runs a link command, or whatever the window's `_onRichClick` makes of the parameter. */
const addLink = (text: string, parameter: unknown) =>
  `<on click='_onRichClick' param='${spelledOut(parameter)}'>${text}</on>`;
/** The same underlined, in a colour of its own. */
const addLinkHtml = (text: string, parameter: unknown, color = '#00ff00') =>
  getHtmlTxt(addUnderline(addLink(text, parameter)), color);

export const HtmlUtils = {
  getHtmlTxt,
  setColor: (text: string, color: string, size = 0) => getHtmlTxt(text, color, size),
  setContentAndColor: (text: string, color: string) => getHtmlTxt(text, color),
  setHtmlTextColor: (text: string, color = '#d3bfa0') => paint(color, text),
  setColorAndText(text: string, color: string, outline = false): string {
    const html = `< color=${color}>${text}</color>`;
    return outline ? addOutline(html) : html;
  },
  setBold,
  addUnderline,
  addOutline,
  addLink,
  addLinkHtml,
  addClickHtml: (data: unknown, text: string, color = '#00ff00', type = 'tv') =>
    addLinkHtml(text, { type, data }, color),
  addItemTipsHtml: (id: unknown, text: string, color = '#fff') =>
    addLinkHtml(text, { type: 'itemTips', data: id }, color),
  /** Every size in the markup times the factor. */
  scaleHtmlText: (markup: string, factor: number) =>
    markup.replace(/(<\s*size\s*=\s*)(\d+(?:\.\d+)?)/gi, (_, tag, size) => tag + Number(size) * factor),
};
