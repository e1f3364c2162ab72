/*
 * Draws a map around a position as an SVG picture. The query parameters set the view, and the
 * restaurants and outlets that have a position are handed to `drawMap` as projected points, in
 * addition to the view.
 */
import { numberOf } from '../frame/parameters';
import { Refusal } from '../frame/Refusal';
import type { SandboxApp } from '../frame/viewer';
import { drawMap, project } from '../media/drawMap';
import type { World } from '../world/World';

const largest = { zoom: 20, side: 2400 };

/** A map as a still picture, for browsers. Pins are drawn by the app. */
export function register(app: SandboxApp, { restaurants, outlets }: World): void {
  app.get('/media/map', (c) => {
    const [latitude, longitude] = [numberOf(c, 'lat', NaN), numberOf(c, 'lng', NaN)];
    // A sum with NaN is NaN, so one test covers both coordinates, while a latitude or longitude of
    // 0 still passes.
    if (Number.isNaN(latitude + longitude)) throw new Refusal(400, 'A position is missing');
    // Sizes out of range are brought to the nearest limit, not refused: a width of 5000 becomes
    // 2400, and a zoom of 0 becomes 1.
    const within = (value: number, most: number) => Math.max(1, Math.min(most, value));
    const view = {
      latitude,
      longitude,
      zoom: within(numberOf(c, 'zoom', 15), largest.zoom),
      width: within(numberOf(c, 'width', 390), largest.side),
      height: within(numberOf(c, 'height', 200), largest.side),
    };
    const inhabited = [...restaurants, ...outlets].flatMap((place) =>
      place.latitude !== undefined && place.longitude !== undefined ? [project(place.latitude, place.longitude)] : [],
    );
    return c.body(drawMap(view, inhabited), 200, {
      'Content-Type': 'image/svg+xml',
      'Cache-Control': 'public, max-age=86400',
    });
  });
}
