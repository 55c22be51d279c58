type UploadFile = {
  uri: string;
  name?: string;
  fileName?: string;
  filename?: string;
  type?: string;
};

/** A local file as a part of a multipart form: `form.append('file', await uploadPart(photo))`. */
export type UploadPart = (file: UploadFile) => Promise<Blob>;
