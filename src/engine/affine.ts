export interface Point {
  x: number;
  y: number;
}

export interface Rect {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** A plane transform: x' = a·x + c·y + tx, y' = b·x + d·y + ty. */
export class Affine {
  a = 1;
  b = 0;
  c = 0;
  d = 1;
  tx = 0;
  ty = 0;

  /** Puts a parent's placing (degrees counter-clockwise) around what is here. */
  within(x: number, y: number, angle: number, scaleX: number, scaleY: number): this {
    const { a, b, c, d, tx, ty } = this;
    if (angle === 0) {
      this.a = a * scaleX;
      this.c = c * scaleX;
      this.tx = tx * scaleX + x;
      this.b = b * scaleY;
      this.d = d * scaleY;
      this.ty = ty * scaleY + y;
      return this;
    }
    const r = (angle * Math.PI) / 180;
    const cos = Math.cos(r);
    const sin = Math.sin(r);
    const [pa, pb, pc, pd] = [cos * scaleX, sin * scaleX, -sin * scaleY, cos * scaleY];
    this.a = pa * a + pc * b;
    this.b = pb * a + pd * b;
    this.c = pa * c + pc * d;
    this.d = pb * c + pd * d;
    this.tx = pa * tx + pc * ty + x;
    this.ty = pb * tx + pd * ty + y;
    return this;
  }

  apply(x: number, y: number): Point {
    return { x: this.a * x + this.c * y + this.tx, y: this.b * x + this.d * y + this.ty };
  }

  /** The point that `apply` leads to (x, y); the origin when something is scaled to nothing. */
  invert(x: number, y: number): Point {
    const det = this.a * this.d - this.b * this.c;
    if (det === 0) return { x: 0, y: 0 };
    const dx = x - this.tx;
    const dy = y - this.ty;
    return { x: (this.d * dx - this.c * dy) / det, y: (this.a * dy - this.b * dx) / det };
  }
}
