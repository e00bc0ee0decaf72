/// <reference types="expo/types/metro-require" />
import type { ComponentType } from 'react';

type GalleryPage = {
  default: ComponentType;
  /** Whether the page fills the whole phone by itself, instead of being a scrollable list of samples. */
  isWholeScreen?: boolean;
};

// Each file in the folder is a page with the name of the file.
const files = require.context('./pages', false, /\.tsx$/);

export const pageNames = files.keys().map((file) => file.replace(/^\.\/|\.tsx$/g, ''));
export const getPage = (name: string): GalleryPage => files(`./${name}.tsx`);
