/** A picture on its way to the backend. */
export type ImageUpload = {
  file_name: string;
  /** Its media type. */
  content_type: string;
  image_base64: string;
};

/** A document on its way to the backend. */
export type DocumentUpload = {
  file_name: string;
  /** Its media type. */
  content_type: string;
  file_base64: string;
};
