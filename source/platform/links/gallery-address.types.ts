export type GalleryAddress = {
  /** The gallery's page that the app was opened with: "" for the list of pages, undefined for the app itself. */
  read(): string | undefined;
  write(page: string): void;
};
