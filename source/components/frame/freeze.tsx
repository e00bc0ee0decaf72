import { Suspense, use, type PropsWithChildren } from 'react';

// React reads `status`, and so waits for neither. A promise that never ends would keep all that wait for it.
const ready = { status: 'fulfilled', then() {} } as unknown as PromiseLike<void>;
const never = { status: 'pending', then() {} } as unknown as PromiseLike<void>;

type FreezeProps = PropsWithChildren<{ freeze: boolean }>;

/**
 * While frozen it shows nothing and draws nothing anew; its content keeps its state. The bundler gives it to the
 * navigator too, in place of the package `react-freeze`. That one throws its promise, which React tries again at once:
 * with two of them frozen it never comes to rest.
 */
export const Freeze = ({ freeze, children }: FreezeProps) => (
  <Suspense>
    <Content freeze={freeze}>{children}</Content>
  </Suspense>
);

function Content({ freeze, children }: FreezeProps) {
  use(freeze ? never : ready);
  return children;
}
