import { useEffect, useEffectEvent, useState, type ComponentType } from 'react';
import { LoadFailure } from './LoadFailure';
import { Loading } from './Loading';

const NEXT_TRY = 3000;

/**
 * A screen whose code loads on its first visit. Code that can't be loaded now, as on a bad
 * connection, can be asked for again. A small part of a screen shows nothing meanwhile and has no
 * place for a question, so it tries again by itself.
 */
export function lazyComponent<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  { isPart = false } = {},
) {
  const loaded: { Component?: ComponentType<Props> } = {};

  const getComponent = async () => (loaded.Component ??= await load());

  function Lazy(props: Props) {
    const [Component, setComponent] = useState(() => loaded.Component);
    const [hasFailed, setHasFailed] = useState(false);

    const start = useEffectEvent(() => {
      getComponent().then(
        (component) => setComponent(() => component),
        () => setHasFailed(true),
      );
    });
    useEffect(() => {
      if (!hasFailed) return start();
      if (!isPart) return;
      const timer = setTimeout(() => setHasFailed(false), NEXT_TRY);
      return () => clearTimeout(timer);
    }, [hasFailed]);

    if (Component) return <Component {...props} />;
    if (isPart) return null;
    if (!hasFailed) return <Loading />;
    return (
      <LoadFailure error="This page could not be loaded." onRetry={() => setHasFailed(false)} />
    );
  }

  /** Loads the code ahead of the first visit. */
  Lazy.preload = () => getComponent().catch(() => {});
  return Lazy;
}

/** A page whose code loads on the first visit. */
export const page = <Name extends string, Props extends object>(
  load: () => Promise<Record<Name, ComponentType<Props>>>,
  name: Name,
) => lazyComponent(() => load().then((module) => module[name]));
