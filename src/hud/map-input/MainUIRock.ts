import { MyComponent } from '../../kit/MyComponent';

/** The mouse over the world: click actors, hold to follow the pointer. */
export class MainUIRock extends MyComponent {}
