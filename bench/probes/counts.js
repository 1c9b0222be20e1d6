// Runs in the page before the app does, and counts what the app does there.
(() => {
  const counts = { modules: 0, redraws: 0, writes: 0 };
  window.counts = counts;
  console.timeStamp('start');

  // Metro hands each module's code to `__d`, and runs it when the module is first used.
  let define;
  Object.defineProperty(window, '__d', {
    set(metro) {
      define = (run, ...rest) =>
        metro(
          (...args) => {
            counts.modules += 1;
            run(...args);
          },
          ...rest,
        );
    },
    get: () => define,
  });

  const { setItem } = Storage.prototype;
  Storage.prototype.setItem = function (key, value) {
    if (key.startsWith('redux:')) counts.writes += 1;
    setItem.call(this, key, value);
  };

  /** The elements that are watched, each with its text at that time and what became of it. */
  let watched = new Map();
  window.watchViews = (selector) => {
    const views = [...document.querySelectorAll(selector)];
    if (views.length === 0) throw new Error(`Nothing matches ${selector}`);
    watched = new Map(views.map((view) => [view, { text: view.textContent }]));
  };
  // A list hands the view of a row that has left to one that enters.
  window.redrawnViews = () =>
    [...watched.values()].filter(({ isRedrawn, isReused }) => isRedrawn && !isReused).length;

  // React shows a developer's tool the tree after each commit, with a flag on what has rendered.
  const HAS_RENDERED = 1;
  const countRendered = (parent) => {
    if (parent.child === parent.alternate?.child) return;
    for (let fiber = parent.child; fiber; fiber = fiber.sibling) {
      const before = counts.redraws;
      if (fiber.flags & HAS_RENDERED) counts.redraws += 1;
      countRendered(fiber);
      const view = watched.get(fiber.stateNode);
      if (!view) continue;
      view.isRedrawn ||= counts.redraws > before;
      view.isReused ||= view.text !== fiber.stateNode.textContent;
    }
  };
  window.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
    supportsFiber: true,
    inject: () => 1,
    onCommitFiberRoot: (_, root) => window.countsRedraws && countRendered(root.current),
  };

  // The moment is marked in the page itself: the bench would hear of it late on a busy machine.
  window.markWhenShown = (text) => {
    const observer = new MutationObserver(() => {
      if (!document.getElementById('root')?.textContent.includes(text)) return;
      console.timeStamp('shown');
      window.countsWhenShown = { ...counts };
      observer.disconnect();
    });
    observer.observe(document, { childList: true, subtree: true, characterData: true });
  };
})();
