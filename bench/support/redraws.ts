import type { Page } from '@playwright/test';

type Tally = Record<string, number>;
type Draws = { mounted: Tally; redrawn: Tally };
type Watched = { draws?: Draws };

/**
 * Returns a function that counts the components that React draws during an action: `mounted` counts those drawn for the
 * first time, `redrawn` those drawn again. Pass a component's name, which is its `displayName` or the name of its
 * function, or no name to count all. `draws` lists the counts by name. Call `watchRedraws` before the page opens.
 */
export async function watchRedraws(page: Page) {
  await page.addInitScript(listenToReact);
  const take = () =>
    page.evaluate(() => {
      const { draws } = window as Watched;
      (window as Watched).draws = { mounted: {}, redrawn: {} };
      return draws!;
    });

  return async (action: () => Promise<unknown>) => {
    await take();
    await action();
    await page.evaluate(() => new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done))));
    const draws = await take();
    return { draws, mounted: countIn(draws.mounted), redrawn: countIn(draws.redrawn) };
  };
}

const countIn =
  (tally: Tally) =>
  (name: string | RegExp = /^/) =>
    Object.entries(tally)
      .filter(([drawn]) => (typeof name === 'string' ? drawn === name : name.test(drawn)))
      .reduce((sum, [, count]) => sum + count, 0);

/**
 * Takes the place of React's developer tools. React reports each commit to them, even in a production build. Runs in
 * the page.
 */
function listenToReact() {
  type Component = { displayName?: string; name?: string; render?: Component };
  type Fiber = {
    tag: number;
    flags: number;
    type: Component;
    elementType: Component | null;
    child: Fiber | null;
    sibling: Fiber | null;
    alternate: Fiber | null;
  };

  // Functions, classes, `forwardRef` and `memo` of a plain function. Any other `memo` is left out, because the
  // component inside it is already counted.
  const componentTags = [0, 1, 11, 15];
  const performedWork = 1;
  const watched = window as Watched;
  watched.draws = { mounted: {}, redrawn: {} };

  function visit(fiber: Fiber) {
    const { alternate: before, type, elementType } = fiber;
    if (componentTags.includes(fiber.tag) && (!before || fiber.flags & performedWork)) {
      const name = elementType?.displayName || type.displayName || (type.render ?? type).name || 'Anonymous';
      const tally = watched.draws![before ? 'redrawn' : 'mounted'];
      tally[name] = (tally[name] ?? 0) + 1;
    }
    // If the children are the same as before, React has not drawn them, and their flags are those of an older commit.
    if (fiber.child === before?.child) return;
    for (let child = fiber.child; child; child = child.sibling) visit(child);
  }

  Object.assign(window, {
    __REACT_DEVTOOLS_GLOBAL_HOOK__: {
      supportsFiber: true,
      inject: () => 1,
      onCommitFiberRoot: (_: number, root: { current: Fiber }) => visit(root.current),
    },
  });
}
