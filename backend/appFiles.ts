import { readFile } from 'node:fs/promises';
import { extname, join, normalize } from 'node:path';
import { type Reply, reply } from './router';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.wasm': 'application/wasm',
  '.css': 'text/css',
  '.json': 'application/json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.mp4': 'video/mp4',
};

/** The browser app itself: its files, and the start page for every other address. */
export const appFile = async (folder: string, path: string): Promise<Reply> => {
  const name = normalize(join('/', decodeURIComponent(path)));
  const isStart = !extname(name);
  try {
    const body = await readFile(join(folder, isStart ? 'index.html' : name));
    // Built files carry a hash of their content in their name.
    const age = /-[0-9a-f]{32}\.|\.[0-9a-f]{32}\./.test(name)
      ? 'max-age=31536000, immutable'
      : 'no-cache';
    return {
      headers: { 'content-type': types[extname(name)] ?? types['.html'], 'cache-control': age },
      body,
    };
  } catch {
    return reply('Not Found', 404);
  }
};
