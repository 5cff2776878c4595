import { type ComponentPropsWithRef, type ComponentType, type ReactNode, useLayoutEffect, useState } from 'react';
import { useStore } from 'react-redux';
import { combineLatest, distinctUntilChanged, map, Observable, startWith, switchMap } from 'rxjs';
import { areArraysEqual } from '#utils/collections.ts';
import { useLatest } from '#utils/hooks/useLatest.ts';

type Streams = Record<string, Observable<unknown>>;

const valueAt = (state: unknown, path: string) =>
  path.split('.').reduce<unknown>((value, key) => (value as Record<string, unknown> | undefined)?.[key], state);

/**
 * Binds a component to streams: it gets their latest values as props once all have emitted. The streams are created on
 * mount, and again when a value at the store paths changes.
 */
export function connectObs<Props extends object, Observed extends Streams>(
  // biome-ignore lint/suspicious/noExplicitAny: a path's value has the type that the slice gives it
  mapToObservables: (props: Props, values: any[]) => Observed,
  storePaths: string[] = [],
) {
  // biome-ignore lint/suspicious/noExplicitAny: any component
  return function bind<Component extends ComponentType<any>>(Inner: Component) {
    type InnerProps = ComponentPropsWithRef<Component>;
    type OuterProps = Omit<InnerProps, keyof Observed | 'obsEmit'> & Props;

    return function ObservingComponent(props: OuterProps): ReactNode {
      const store = useStore();
      const latestProps = useLatest(props);
      const [observed, setObserved] = useState<object | null>(null);

      useLayoutEffect(() => {
        const states = new Observable<void>((subscriber) => store.subscribe(() => subscriber.next()));
        const subscription = states
          .pipe(
            startWith(undefined),
            map(() => storePaths.map((path) => valueAt(store.getState(), path))),
            distinctUntilChanged((before, now) => areArraysEqual(before, now)),
            switchMap((values) => combineLatest(mapToObservables(latestProps.current, values))),
          )
          .subscribe({
            next: (values) => setObserved({ ...values, obsEmit: true }),
            // Thrown during render, a stream's error reaches the page's error boundary.
            error: (error) =>
              setObserved(() => {
                throw error;
              }),
          });
        return () => subscription.unsubscribe();
      }, [store, latestProps]);

      return observed && <Inner {...(props as InnerProps)} {...observed} />;
    };
  };
}
