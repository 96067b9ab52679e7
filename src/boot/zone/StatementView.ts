/*
 * Opens one of three documents for the player, chosen by the key that a link carries. The address
 * decides the form: one ending in '.txt' is downloaded and set as rich text, another is handed to
 * the web view. Text arrives later, so the view stays open with its busy sign until the callback
 * has checked that the document is still wanted.
 */
import { DownLoadManager } from '../../data/files/DownLoadManager';
import { type BytesAsset, isValid, Label, Node, ScrollView, WebView } from '../../engine';
import { edition } from '../../platform/edition';
import { PLATFORM } from '../../platform/PLATFORM';
import { PlatformManager } from '../../platform/PlatformManager';
import { MyComponent } from '../../ui/MyComponent';
import { MyRichText } from '../../ui/MyRichText';
import { HtmlUtils } from '../../ui/markup/HtmlUtils';

/** By the kind that the links carry. */
const documents = {
  '0': { title: '用户协议', name: 'agreement' },
  '1': { title: '隐私政策', name: 'privacy' },
  '2': { title: '适龄提示', name: 'age' },
} as const;
export type DocumentKind = keyof typeof documents;

/** What the player agrees to, as a text or as a page. */
export class StatementView extends MyComponent {
  readonly #ui = this.refs({
    txtTitle: Label,
    whiteBg: Node,
    WebView,
    list: ScrollView,
    rich: MyRichText,
    busy: Node,
  });
  /**
   * The address last asked for. The download compares its own with it, so that a slow text cannot
   * replace a document opened later.
   */
  #address = '';

  show(kind: DocumentKind): void {
    const { title, name } = documents[kind];
    const address = (edition.documentsOf[PlatformManager.pid as PLATFORM] ?? edition.documents)[name];
    const isText = address.endsWith('.txt');
    const { txtTitle, whiteBg, WebView: page, list, rich, busy } = this.#ui;
    this.#address = address;
    txtTitle.string = title;
    whiteBg.active = !isText && PlatformManager.pid === PLATFORM.vkr;
    rich.string = '';
    page.url = isText ? '' : address;
    page.node.active = !isText;
    list.node.active = isText;
    list.scrollTo({ y: 0 });
    busy.active = isText;
    this.node.active = true;
    if (!isText) return;

    DownLoadManager.getInstance().downLoad(address, '.txt', (_path, asset) => {
      // Closing the panel does not stop the download. If the same document is open again by then,
      // the address matches and the earlier download fills it.
      if (!isValid(this) || !this.node.active || this.#address !== address) return;
      busy.active = false;
      const text = asset ? (asset as BytesAsset).text : '加载失败，请稍后再试';
      rich.string = HtmlUtils.setColor(text, '#A5906F');
    });
  }
}
