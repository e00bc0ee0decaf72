// On the phone all that moves runs on a thread of its own. The compiler marks the functions that may run there, the
// worklets; whoever calls any other function there crashes the app. Here all would work.

type Worklet = { __closure?: unknown[] };

/** Worklets on the phone, where the library has other files. */
const fromLibrary = ['cancelAnimation', 'scheduleOnRN'];

// A worklet gets its source as one of its marks, after all that it has taken from outside.
Object.defineProperty(Function.prototype, '__initData', {
  set(this: Worklet, source: { code: string; location: string }) {
    Object.defineProperty(this, '__initData', { value: source, writable: true });
    const [, names, body] = /let\[(.*?)\]=this\.__closure;(.*)/s.exec(source.code) ?? [];
    if (!names || !body || source.location.includes('node_modules')) return;
    for (const [i, name] of names.split(',').entries()) {
      const value = this.__closure?.[i];
      if (typeof value !== 'function' || '__workletHash' in value || fromLibrary.includes(name)) continue;
      const isCalled = new RegExp(`(?<![.\\w$])${name}(\\?\\.)?\\(`).test(body);
      if (isCalled) console.error(`A worklet of ${source.location} calls "${name}", which is none.`);
    }
  },
});
