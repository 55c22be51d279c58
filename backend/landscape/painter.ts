/*
 * Runs in a worker thread and answers each order with one message, the encoded picture, before
 * taking the next.
 */
import { parentPort } from 'node:worker_threads';
import type { Order } from './painters';
import { drawMap, encodeJpeg, encodePng } from './tiles';

parentPort?.on('message', ({ bounds, width, height, styles, format }: Order) => {
  const pixels = drawMap(bounds, width, height, ...styles);
  parentPort?.postMessage((format === 'jpeg' ? encodeJpeg : encodePng)(pixels, width, height));
});
