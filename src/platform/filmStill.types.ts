import type { PhotoAsset } from './photoLibrary.types';

/** A picture out of a film, taken so many milliseconds after its start, or at its end if that is sooner. */
export type FilmStill = (uri: string, time: number) => Promise<PhotoAsset>;
