export type GalleryAddress = {
  /** The gallery page with which the app starts: "" for the list of pages, undefined for the app itself. */
  read(): string | undefined;
  write(page: string): void;
};
