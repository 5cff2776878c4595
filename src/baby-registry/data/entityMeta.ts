import type { EntityKey } from './entitiesV2Slice.ts';

/** The names under which the registry's models are registered. */
export const EntityName = {
  BRGuest: 'BRGuest',
  BabyRegistry: 'BabyRegistry',
  BRCategory: 'BRCategory',
  BRItem: 'BRItem',
  BRPurchase: 'BRPurchase',
  BRPurchaseOrder: 'BRPurchaseOrder',
  Goods: 'Goods',
  GoodsItem: 'GoodsItem',
  BRShippingInfo: 'BRShippingInfo',
  NivoUser: 'NivoUser',
  BRPref: 'BRPref',
} as const;
export type EntityName = keyof typeof EntityName;

export const ColumnType = {
  Normal: 'Normal',
  Primary: 'Primary',
  OneToOne: 'OneToOne',
  OneToMany: 'OneToMany',
  Computed: 'Computed',
} as const;

interface Plain<Name> {
  type: 'Normal' | 'Primary';
  name: Name;
}
interface OneToOne<Name> {
  type: 'OneToOne';
  name: Name;
  foreignModel: EntityName;
  /** The field of this record that holds the foreign record's id. */
  selfColName: string;
}
interface OneToMany<Name> {
  type: 'OneToMany';
  name: Name;
  foreignModel: EntityName;
  /** The field of the foreign records that holds the key. */
  foreignColName: string;
  /** The field of this record that supplies the key; the record's id when absent. */
  selfColName?: string;
}
interface Computed<Name> {
  type: 'Computed';
  name: Name;
  /** The columns that must be loaded to compute the value. */
  requireColNames: string[];
}
export type ColMeta<Name extends string = string> = Plain<Name> | OneToOne<Name> | OneToMany<Name> | Computed<Name>;

/** An instance is made for every state of a record, and filled with the record's fields and the loaded relations. */
// biome-ignore lint/suspicious/noExplicitAny: each model has its own fields
export type ModelClass<Entity = any> = new () => Entity;

export interface ModelMeta {
  entitiesKey: EntityKey;
  modelName: string;
  modelClass: ModelClass;
  colMetas: ColMeta[];
  primaryColMeta: ColMeta;
  name2ColMeta: Map<string, ColMeta>;
  /** The fields that are copied from the record. */
  basicColMetas: ColMeta[];
}

export const metaStore = new Map<string, ModelMeta>();

export const PrimaryColumn = <Name extends string>(name: Name): ColMeta<Name> => ({ type: 'Primary', name });
export const Column = <Name extends string>(name: Name): ColMeta<Name> => ({ type: 'Normal', name });
export const OneToOneColumn = <Name extends string>(
  name: Name,
  options: Omit<OneToOne<Name>, 'type' | 'name'>,
): ColMeta<Name> => ({ ...options, type: 'OneToOne', name });
export const OneToManyColumn = <Name extends string>(
  name: Name,
  options: Omit<OneToMany<Name>, 'type' | 'name'>,
): ColMeta<Name> => ({ ...options, type: 'OneToMany', name });
export const ComputedColumn = <Name extends string>(name: Name, requireColNames: string[] = []): ColMeta<Name> => ({
  requireColNames,
  type: 'Computed',
  name,
});

/** A faulty declaration throws in a release build; development continues with the first or latest declaration. */
function reportFault(message: string): void {
  if (!__DEV__) throw new Error(message);
}

/** Registers a model with its columns, in the order in which they are given. */
export function Entity<Fields>(
  modelName: string,
  entitiesKey: EntityKey,
  modelClass: ModelClass<Fields>,
  colMetas: ColMeta<keyof Fields & string>[],
): void {
  if (metaStore.has(modelName)) reportFault(`Duplicate register model: ${modelName}`);
  const name2ColMeta = new Map<string, ColMeta>();
  const basicColMetas: ColMeta[] = [];
  let primaryColMeta: ColMeta | undefined;
  for (const column of colMetas) {
    if (name2ColMeta.has(column.name)) reportFault(`Duplicate register column "${column.name}" in model ${modelName}`);
    name2ColMeta.set(column.name, column);
    if (column.type === 'Primary' && primaryColMeta) {
      reportFault(
        `Multiple primary columns in model ${modelName}. Exist one: ${primaryColMeta.name}, to add one: ${column.name}`,
      );
    }
    if (column.type === 'Primary') primaryColMeta ??= column;
    if (column.type === 'Primary' || column.type === 'Normal') basicColMetas.push(column);
  }
  if (!primaryColMeta) throw new Error(`Primary column have not register in model(${modelName})`);
  metaStore.set(modelName, {
    entitiesKey,
    modelName,
    modelClass,
    colMetas,
    primaryColMeta,
    name2ColMeta,
    basicColMetas,
  });
}
