import { host, screen } from '../engine';

/** Points at both sides of the screen that belong to a phone's camera. */
export function safeEdges(): { left: number; right: number } {
  const { left, right } = host.safeArea();
  const points = screen.width / screen.windowWidth;
  return { left: left * points, right: right * points };
}
