import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { mkdir, readdir, readFile, rename, rm, stat, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

const MOST_BYTES = 64 * 1024 * 1024;
const MOST_FILES = 4000;

const sources = createHash('sha1');
for (const file of readdirSync(__dirname).sort())
  sources.update(readFileSync(join(__dirname, file)));
/** Named after the drawing code, so that a change to it never shows old pictures. */
const folder = join(tmpdir(), `tovisk-landscape-${sources.digest('hex').slice(0, 12)}`);

const ready = new Map<string, Buffer>();
const underway = new Map<string, Promise<Buffer>>();
let bytes = 0;
let written = 0;

const fileOf = (key: string) => join(folder, createHash('sha1').update(key).digest('hex'));

/** The picture named `key`: from memory, from the disk, or drawn now and kept in both. */
export function pictureNamed(key: string, draw: () => Promise<Buffer>): Promise<Buffer> {
  const picture = ready.get(key);
  if (picture) {
    // Moves the picture to the end of `ready`, which drops its first pictures when it is full.
    ready.delete(key);
    ready.set(key, picture);
    return Promise.resolve(picture);
  }
  const coming = underway.get(key) ?? find(key, draw).finally(() => underway.delete(key));
  underway.set(key, coming);
  return coming;
}

async function find(key: string, draw: () => Promise<Buffer>): Promise<Buffer> {
  const stored = await readFile(fileOf(key)).catch(() => undefined);
  const picture = stored ?? (await draw());
  // A picture that can't be stored, as on a full disk, is only drawn again after the next start.
  if (!stored) store(key, picture).catch(() => undefined);
  ready.set(key, picture);
  bytes += picture.length;
  for (const [oldest, { length }] of ready) {
    if (bytes <= MOST_BYTES) break;
    ready.delete(oldest);
    bytes -= length;
  }
  return picture;
}

async function store(key: string, picture: Buffer) {
  const file = fileOf(key);
  // Several servers may share the folder, and none may read a half-written file.
  const draft = `${file}.${process.pid}`;
  await mkdir(folder, { recursive: true, mode: 0o700 });
  await writeFile(draft, picture);
  await rename(draft, file);
  if (written++ % 200 === 0) await tidy();
}

async function tidy() {
  const names = await readdir(folder);
  if (names.length <= MOST_FILES) return;
  const files = await Promise.all(
    names.map(async name => ({ name, time: (await stat(join(folder, name))).mtimeMs })),
  );
  files.sort((one, other) => one.time - other.time);
  const old = files.slice(0, files.length - MOST_FILES / 2);
  await Promise.all(old.map(({ name }) => rm(join(folder, name), { force: true })));
}
