/** What the browser's stand-ins for parts of a phone say themselves. */
export type PageWords = {
  map: string;
  camera: string;
  close: string;
  takePhoto: string;
  chooseFile: string;
  unusable: string;
  usable: string;
  pictureOfCode: string;
  noCode: string;
  clearCode: string;
};

export type SetPageLanguage = (code: string, words: PageWords) => void;
