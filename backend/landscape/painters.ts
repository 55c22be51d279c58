import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { Worker } from 'node:worker_threads';
import type { Bounds } from './bounds';
import type { MapStyle } from './tiles';

export interface Order {
  bounds: Bounds;
  width: number;
  height: number;
  /** Styles that are painted over each other, the lowest first. */
  styles: MapStyle[];
  format: 'png' | 'jpeg';
}

interface Job {
  order: Order;
  resolve: (picture: Buffer) => void;
  reject: (error: Error) => void;
}

const MOST_PAINTERS = Math.max(1, Math.min(4, availableParallelism() - 1));

const idle: Worker[] = [];
const waiting: Job[] = [];
let painters = 0;

function hirePainter(): Worker {
  painters++;
  // A worker starts as plain JavaScript wherever this runs, so it brings its own TypeScript loader.
  return new Worker(
    'const { workerData } = require("worker_threads"); workerData.forEach(file => require(file));',
    {
      eval: true,
      execArgv: [],
      workerData: [require.resolve('tsx/cjs'), join(__dirname, 'painter.ts')],
    },
  );
}

function giveWork() {
  while (waiting.length > 0) {
    const painter = idle.pop() ?? (painters < MOST_PAINTERS ? hirePainter() : undefined);
    if (!painter) return;
    const { order, resolve, reject } = waiting.shift() as Job;
    const finish = () => {
      painter.removeAllListeners('message').removeAllListeners('error');
      // An idle painter must not keep the process alive.
      painter.unref();
      giveWork();
    };
    painter.ref();
    painter.once('message', (picture: Uint8Array) => {
      idle.push(painter);
      resolve(Buffer.from(picture.buffer, picture.byteOffset, picture.byteLength));
      finish();
    });
    painter.once('error', error => {
      painters--;
      reject(error);
      finish();
    });
    painter.postMessage(order);
  }
}

/** Draws a picture away from the main thread, which has the app to serve. */
export const paint = (order: Order) =>
  new Promise<Buffer>((resolve, reject) => {
    waiting.push({ order, resolve, reject });
    giveWork();
  });
