import { MyComponent } from '../kit/MyComponent';

/** On the root of the main scene: what the pointer looks like over the world, and where it is. */
export class MouseComp extends MyComponent {
  static instace: MouseComp | null = null;
}
