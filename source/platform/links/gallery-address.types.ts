export type GalleryAddress = {
  /**
   * The page of the UI kit's gallery with which the app starts: "" for the gallery's list of pages, undefined to start
   * the app as usual, without the gallery.
   */
  read(): string | undefined;
  write(page: string): void;
};
