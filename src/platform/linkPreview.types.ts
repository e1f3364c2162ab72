export interface LinkPreview {
  url: string;
  title?: string;
  description?: string;
  /** Addresses of pictures, the page's own choice first. */
  images: string[];
}

export interface LinkPreviewReader {
  /** Rejects when the address cannot be read or shows no page. */
  preview(address: string): Promise<LinkPreview>;
}
