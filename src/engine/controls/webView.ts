import { Component } from '../component';

/** Lays a web page over the place of a view. */
export interface WebViewPort {
  open(view: WebView): void;
  close(view: WebView): void;
}

/** A web page in the place of its node. It lies over everything that the game draws. */
export class WebView extends Component {
  static port: WebViewPort | null = null;
  /** Set by the layout of a page that was made for as many pixels as its node has points: it is shown whole. */
  scales = false;
  #url = '';

  /** Only http and https addresses are shown; an empty one shows nothing. */
  get url(): string {
    return this.#url;
  }
  set url(url: string) {
    if (url === this.#url) return;
    this.#url = url;
    if (!this.running) return;
    this.onDisable();
    this.onEnable();
  }

  onEnable(): void {
    if (this.#url) WebView.port?.open(this);
  }
  onDisable(): void {
    WebView.port?.close(this);
  }

  override get _state(): readonly string[] {
    return ['url'];
  }
}
