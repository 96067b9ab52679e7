/** A PNG picture that looks like a code. */
const qrcode =
  'iVBORw0KGgoAAAANSUhEUgAAABUAAAAVAQMAAACT2TfVAAAABlBMVEX///8AAABVwtN+AAAACXBIWXMAAAPoAAAD6AG1e1Jr' +
  'AAAAUElEQVQI12P4t/gHQ1MQB8MuoxcMu5iA+NALhqZFHAz/gn8wMBgwgIHEMQOGKUs1GLyCJjAcM+wAi/0DijUBxXYBxXYB' +
  'xXYBxZqAYv+WagAA6k4cYEchCkAAAAAASUVORK5CYII=';

export default { qrcode, product: { id: 2001, rmb: 6 } };
