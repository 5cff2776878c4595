import type { Store } from 'redux';
import {
  combineLatest,
  distinctUntilChanged,
  map,
  type Observable,
  of,
  ReplaySubject,
  Subject,
  share,
  startWith,
  throwError,
} from 'rxjs';
import { areArraysEqual } from '#utils/collections.ts';
import { checkTimeColumns } from './entitiesV2Slice.ts';
import type { ColMeta, EntityName, ModelMeta } from './entityMeta.ts';
import type { TimeColumns } from './records.ts';
import { type EntityClasses, metaStore } from './registryEntities.ts';
import { groupBy, perTable } from './tables.ts';

type Plain = TimeColumns & Record<string, unknown>;
type Table = Record<string, Plain>;
/** The value of a relation. */
type Related = Plain | null | Plain[];

/** The entity tables of the store, and how often they have changed. */
let tables: Record<string, Table>;
let version = 0;
/** Created by the first observer, so that start-up does not load the streams. */
let changes: Subject<void> | undefined;

/** Connects the observers to a store's entity tables. Called once, before the first page renders. */
export function setReduxStore(store: Store, stateKey = 'entities'): void {
  const follow = () => {
    const latest = store.getState()[stateKey];
    if (latest === tables) return;
    tables = latest;
    version += 1;
    changes?.next();
  };
  follow();
  store.subscribe(follow);
}

/** Maps each value of a column to the ids of its records, removed ones included, in table order. */
const indexOf = perTable((table: Table, column) => groupBy(Object.keys(table), (id) => table[id]?.[column]));

function isSame(a: Related | undefined, b: Related): boolean {
  return Array.isArray(a) && Array.isArray(b) ? areArraysEqual(a, b) : a === b;
}

/** One record as a typed entity, rebuilt only when the record or a loaded relation changes. */
class ObservedEntity {
  private version = Number.NaN;
  private record: Plain | null = null;
  private related: Related[] = [];
  private entity: Plain | null = null;
  private shared?: Observable<Plain | null>;

  constructor(
    private readonly view: View,
    private readonly id: string,
  ) {}

  get stream(): Observable<Plain | null> {
    changes ??= new Subject();
    this.shared ??= changes.pipe(
      startWith(undefined),
      map(() => this.read()),
      distinctUntilChanged(),
      share({ connector: () => new ReplaySubject(1), resetOnError: false, resetOnComplete: false }),
    );
    return this.shared;
  }

  read(): Plain | null {
    if (this.version === version) return this.entity;
    const record = this.latestRecord();
    const related = record ? this.view.relations.map((relation) => this.load(relation, record)) : [];
    if (record !== this.record || !related.every((value, at) => isSame(this.related[at], value))) {
      this.entity = record && this.build(record, related);
    }
    this.record = record;
    this.related = related;
    this.version = version;
    return this.entity;
  }

  /**
   * A record counts as changed only when one of its time columns did. If a store update was missed, the latest record
   * is used without that check.
   */
  private latestRecord(): Plain | null {
    const { entitiesKey } = this.view.meta;
    const latest = tables[entitiesKey]?.[this.id] ?? null;
    const known = this.record;
    if (!latest || !known || latest === known || this.version !== version - 1) return latest;
    checkTimeColumns(latest, entitiesKey, this.id);
    const changed = latest.time_modified !== known.time_modified || latest.time_removed !== known.time_removed;
    return changed ? latest : known;
  }

  private load({ column, view }: Relation, record: Plain): Related {
    if (column.type === 'OneToOne') return view.observe(record[column.selfColName] as string).read();
    const key = column.selfColName ? record[column.selfColName] : this.id;
    const ids = indexOf(tables[view.meta.entitiesKey] ?? {}, column.foreignColName).get(key) ?? [];
    return ids.map((id) => view.observe(id).read()).filter((entity) => entity?.time_removed === 0) as Plain[];
  }

  private build(record: Plain, related: Related[]): Plain {
    const { meta, relations } = this.view;
    const entity = new meta.modelClass();
    entity.plainObs = record;
    for (const { name } of meta.basicColMetas) entity[name] = record[name];
    for (const [at, { column }] of relations.entries()) {
      const value = related[at];
      // Lists are copied, because an entity may sort its own in place.
      entity[column.name] = Array.isArray(value) ? [...value] : value;
    }
    return entity;
  }
}

interface Relation {
  column: Extract<ColMeta, { type: 'OneToOne' | 'OneToMany' }>;
  view: View;
}

/** A model with the requested relations. */
class View {
  readonly relations: Relation[] = [];
  private readonly observed = new Map<string, ObservedEntity>();

  constructor(
    readonly meta: ModelMeta,
    paths: string[],
  ) {
    // If several paths name one relation, the last one wins.
    for (const [name, path] of new Map(paths.map((path) => [headOf(path), path]))) {
      const column = meta.name2ColMeta.get(name);
      if (column?.type === 'OneToOne' || column?.type === 'OneToMany') {
        this.relations.push({ column, view: viewOf(column.foreignModel, subPathsOf(path)) });
      }
    }
  }

  observe(id: string): ObservedEntity {
    const known = this.observed.get(id);
    if (known) return known;
    const entity = new ObservedEntity(this, id);
    this.observed.set(id, entity);
    return entity;
  }
}

const views = new Map<string, View>();

function viewOf(modelName: string, patchPaths: string[]): View {
  const meta = metaStore.get(modelName);
  if (!meta) throw new Error(`${modelName} have not register`);
  const required = patchPaths.filter(Boolean).flatMap((path) => {
    const column = meta.name2ColMeta.get(headOf(path));
    if (!column) {
      throw new Error(`"${headOf(path)}" column have not register in ${modelName}, check your "patchPaths" please.`);
    }
    return column.type === 'Computed' ? [path, ...column.requireColNames] : [path];
  });
  const paths = [...new Set(required)].sort();
  const key = [modelName, ...paths].join('--');
  const view = views.get(key) ?? new View(meta, paths);
  views.set(key, view);
  return view;
}

const headOf = (path: string) => path.split('.', 1)[0] as string;

/** Parses what follows the first dot: one path, or several as "{a,b}". */
function subPathsOf(path: string): string[] {
  const rest = path.slice(headOf(path).length + 1).trim();
  return rest.startsWith('{') && rest.endsWith('}') ? rest.replace('{', '').replace('}', '').split(',') : [rest];
}

/**
 * The typed entity, or null, as a shared stream. A patch path names a relation to load, or a computed column whose
 * relations to load: "prefs", "brItems.purchases", "brItems.{stillNeedQuantity,safeGoodsImage}".
 */
export function getEntityObs<Name extends EntityName>(
  modelName: Name,
  id: string,
  patchPaths: string[] = [],
): Observable<EntityClasses[Name] | null> {
  try {
    return viewOf(modelName, patchPaths).observe(id).stream as unknown as Observable<EntityClasses[Name] | null>;
  } catch (error) {
    return throwError(() => error);
  }
}

/** The entities of all ids, null for a missing one. */
export function getEntitiesObs<Name extends EntityName>(
  modelName: Name,
  ids: string[],
  patchPaths: string[] = [],
): Observable<(EntityClasses[Name] | null)[]> {
  return ids.length ? combineLatest(ids.map((id) => getEntityObs(modelName, id, patchPaths))) : of([]);
}
