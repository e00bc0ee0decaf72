/// <reference types="expo/types/metro-require" />
import type { ComponentType } from 'react';

type GalleryPage = {
  default: ComponentType;
  /** The page draws its own frame over the whole phone, instead of samples that scroll. */
  isWholeScreen?: boolean;
};

// Each file of the folder is a page under its own name.
const files = require.context('./pages', false, /\.tsx$/);

export const pageNames = files.keys().map((file) => file.replace(/^\.\/|\.tsx$/g, ''));
export const getPage = (name: string): GalleryPage => files(`./${name}.tsx`);
