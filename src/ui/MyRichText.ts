import { isValid, Life, RichText } from '../engine';

/** Rich text whose links call methods of a window. */
export class MyRichText extends RichText {
  setText(markup: string): void {
    this.string = markup;
  }

  /** A link that names one of the methods calls it with (event, parameter text). */
  setClickCb(target: object, methods: readonly string[]): void {
    this.onLink = (event, method, param) => {
      if (!methods.includes(method) || (target instanceof Life && !isValid(target))) return;
      (target as Record<string, (event: unknown, param: string) => void>)[method]?.(event, param);
    };
  }
}
