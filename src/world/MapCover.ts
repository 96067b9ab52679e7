import { mapRow } from '../data/mapRow';
import { Label, Node, stopTweens, tween } from '../engine';
import { EventType } from '../kit/EventType';
import { MyComponent } from '../ui/MyComponent';
import { MainScene } from './MainScene';

/** Seconds that a map may take without a picture in its place. */
const SOON = 0.4;
const FADE = 0.3;

/** Covers the world from the moment at which the player leaves a map until he sees the next one. */
export class MapCover extends MyComponent {
  readonly #ui = this.refs({ cover: Node, picture: Node, word: Label });

  override onLoad(): void {
    this.hear(EventType.MAP_WILL_CHANGE, (mapId, lastMapId) => {
      // The first map comes behind the loading screen.
      if (lastMapId && !MainScene.instance?.mapLayer?.isLoaded) this.#show(mapId);
    });
    this.hear(EventType.MAP_SHOWN, () => this.#hide());
  }

  #show(mapId: string): void {
    const { cover, picture, word } = this.#ui;
    word.string = `正在前往${mapRow(mapId)?.name ?? ''}…`;
    for (const target of [cover, picture]) stopTweens({ target });
    cover.active = true;
    cover.opacity = 255;
    // Until then it need not be on the graphics card.
    picture.active = false;
    picture.opacity = 0;
    tween(picture)
      .delay(SOON)
      .call(() => {
        picture.active = true;
      })
      .to(FADE, { opacity: 255 })
      .start();
  }

  #hide(): void {
    const { cover } = this.#ui;
    if (!cover.active) return;
    tween(cover)
      .to(FADE, { opacity: 0 })
      .call(() => {
        cover.active = false;
      })
      .start();
  }
}
