import {
  createContext,
  Fragment,
  type ReactNode,
  useContext,
  useEffect,
  useId,
  useState,
  useSyncExternalStore,
} from 'react';
import { emitter } from '@/platform/emitter';

type Portals = ReturnType<typeof createPortals>;

/** What is shown in each host, in the order in which it came. */
function createPortals() {
  const hosts = new Map<string, ReadonlyMap<string, ReactNode>>();
  const changes = emitter();
  const write = (host: string, change: (shown: Map<string, ReactNode>) => void) => {
    const shown = new Map(hosts.get(host));
    change(shown);
    hosts.set(host, shown);
    changes.emit();
  };
  return {
    read: (host: string) => hosts.get(host),
    show: (host: string, id: string, content: ReactNode) =>
      write(host, (shown) => shown.set(id, content)),
    hide: (host: string, id: string) => write(host, (shown) => shown.delete(id)),
    subscribe: changes.subscribe,
  };
}

const PortalContext = createContext(createPortals());

/** Portals inside lead to the hosts inside. */
export function PortalProvider({ children }: { children?: ReactNode }) {
  const [portals] = useState(createPortals);
  return <PortalContext value={portals}>{children}</PortalContext>;
}

/** The place where the portals to its name show their content. */
export function PortalHost({ name }: { name: string }) {
  const portals = useContext(PortalContext);
  const shown = useSyncExternalStore(portals.subscribe, () => portals.read(name));
  return [...(shown ?? [])].map(([id, content]) => <Fragment key={id}>{content}</Fragment>);
}

type PortalProps = { hostName: string; children?: ReactNode };

/** Shows its content at a host. There it reads the contexts of the host, not those of this place. */
export function Portal({ hostName, children }: PortalProps) {
  const portals: Portals = useContext(PortalContext);
  const id = useId();
  useEffect(() => portals.show(hostName, id, children), [portals, hostName, id, children]);
  useEffect(() => () => portals.hide(hostName, id), [portals, hostName, id]);
  return null;
}
