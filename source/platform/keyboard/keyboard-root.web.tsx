// A browser makes room for its keyboard by itself.
export { Fragment as KeyboardRoot } from 'react';
