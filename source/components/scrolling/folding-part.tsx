import { useState, type ReactElement } from 'react';
import { Collapsible } from './collapsible';

/**
 * Opens with an animation when it gets a child, and closes when the child is false. While closing, it still shows the
 * last child.
 */
export function FoldingPart({ children }: { children: ReactElement | false }) {
  const [held, setHeld] = useState(children);
  if (children && children !== held) setHeld(children);
  return <Collapsible isOpen={Boolean(children)}>{children || held}</Collapsible>;
}
