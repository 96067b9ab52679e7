import { MyComponent } from '../../kit/MyComponent';

/** Fingers over the world: the joystick, taps and drags. */
export class MainUIRock_M extends MyComponent {}
