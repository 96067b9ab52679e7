const scheme = /^([a-z][a-z\d+.-]*):/i;

/** Whether an address from outside may be loaded: http, https, or a path beside our own page. */
export function isWebAddress(address: string): boolean {
  // Browsers overlook blanks and control characters in front of and within the scheme.
  const found = scheme.exec([...address].filter((sign) => sign > ' ').join(''));
  return !found || /^https?$/i.test(found[1]!);
}

/**
 * Makes a text safe as a value in an address. What is encoded already stays: launch values arrive that way, values
 * of an app or a reply do not.
 */
export function escapeValue(text: string): string {
  return text
    .replace(/\p{Surrogate}/gu, '\ufffd')
    .replace(/[^\x21-\x7e]+|[&#]/g, (signs) => encodeURIComponent(signs));
}

/** Encodes what cannot stand in an address, but nothing twice. */
export function escapeAddress(address: string): string {
  return encodeURI(address).replace(/%25(?=[\da-f]{2})/gi, '%');
}
