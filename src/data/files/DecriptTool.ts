/** Files that begin with a marker are scrambled with a key that the content server shares. */
export class DecriptTool {
  encriptSign = '';
  encriptKey = '';

  setKeySign(sign: string, key: string): void {
    this.encriptSign = sign;
    this.encriptKey = key;
  }

  /** Marker and key are plain ASCII. */
  strToBytes(text: string): number[] {
    return [...text].map((letter) => letter.charCodeAt(0));
  }

  checkIsEncripted(bytes: Uint8Array): boolean {
    const sign = this.strToBytes(this.encriptSign);
    return sign.length > 0 && sign.every((byte, i) => bytes[i] === byte);
  }

  /** The content without its marker; what carries none comes back as it is. */
  decodeArrayBuffer(bytes: Uint8Array): Uint8Array {
    if (!this.checkIsEncripted(bytes)) return bytes;
    const key = this.strToBytes(this.encriptKey);
    const content = bytes.slice(this.encriptSign.length);
    for (let i = 0; i < content.length; i++) content[i]! ^= key[i % key.length]!;
    return content;
  }
}
