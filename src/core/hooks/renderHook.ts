import { act, createElement, type ReactElement, type ReactNode } from 'react';
import { createRoot } from 'react-dom/client';
import { onTestFinished, vi } from 'vitest';

/** For tests: runs a hook, with its effects, in a component that shows nothing. */
export function renderHook<Props, Result>(
  useHook: (props: Props) => Result,
  props: Props,
  surround = (probe: ReactElement): ReactNode => probe,
) {
  // All that React asks of a page while nothing is shown in it.
  const page = { addEventListener() {} };
  const container: unknown = { ...page, nodeType: 1, tagName: 'div', ownerDocument: page };
  function prepareReact() {
    vi.stubGlobal('window', { HTMLIFrameElement: class {} });
    vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  }
  prepareReact();
  const root = createRoot(container as Element);
  function unmount() {
    prepareReact();
    act(() => root.unmount());
  }
  onTestFinished(unmount);

  let result: Result;
  const keep = (latest: Result) => {
    result = latest;
  };
  const render = (given: Props) =>
    act(() => root.render(surround(createElement(Probe<Props, Result>, { useHook, given, keep }))));
  render(props);
  return { latest: () => result, render, unmount };
}

type ProbeProps<Props, Result> = {
  useHook: (props: Props) => Result;
  given: Props;
  keep: (result: Result) => void;
};

function Probe<Props, Result>({ useHook, given, keep }: ProbeProps<Props, Result>) {
  keep(useHook(given));
  return null;
}
