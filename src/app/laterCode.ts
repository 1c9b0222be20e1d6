import { type ComponentType, lazy } from 'react';
import { wait } from '@/core/async';
import { required } from '@/core/wire';
import type { RootRoutes, ScreenProps } from '@/shell/routes';
import type { ModalName, ModalProps, ModalRegistry } from '@/ui/modals';
import type { ModalManager } from '@/ui/modals/modalManager';

type LaterChunk = typeof import('./laterChunk');

let chunk: LaterChunk | undefined;

/** On a phone it is there at once. A browser whose network has gone waits until that is back. */
async function loadLaterCode(): Promise<LaterChunk> {
  while (!chunk) {
    try {
      chunk = await import('./laterChunk');
    } catch (failure) {
      const isNetworkFault = failure instanceof Error && failure.name === 'AsyncRequireError';
      if (!isNetworkFault) throw failure;
      await wait(1000);
    }
  }
  return chunk;
}

/** Loads it ahead of time. What fails shows where the code is needed. */
export const prepareLaterCode = () => loadLaterCode().catch(() => {});

/** The component itself once the chunk has come, until then one that waits for it. */
function fromChunk<Props>(pick: (chunk: LaterChunk) => ComponentType<Props>): ComponentType<Props> {
  return chunk ? pick(chunk) : lazy(async () => ({ default: pick(await loadLaterCode()) }));
}

/** Tells of what was booked when the app was closed too early to say so. */
export const tellUntoldLater = async (modals: ModalManager) =>
  (await loadLaterCode()).tellUntoldSuccesses(modals);

let signedInApp: ComponentType<ScreenProps<RootRoutes, 'App'>> | undefined;

/** Always the same component: a navigator would start a new one afresh. */
export function getSignedInApp() {
  signedInApp ??= fromChunk<ScreenProps<RootRoutes, 'App'>>(({ AppNavigation }) => AppNavigation);
  return signedInApp;
}

/** Stands for `ModalConfig`, also before that has come. */
export const laterModals = new Proxy({} as ModalRegistry, {
  get: <Name extends ModalName>(_: ModalRegistry, name: Name) =>
    fromChunk<ModalProps<Name>>(({ ModalConfig }) =>
      required<ComponentType<ModalProps<Name>>>(ModalConfig[name]),
    ),
  // Until then every name counts as registered.
  getOwnPropertyDescriptor: (_, name) =>
    chunk ? Object.getOwnPropertyDescriptor(chunk.ModalConfig, name) : { configurable: true },
});
