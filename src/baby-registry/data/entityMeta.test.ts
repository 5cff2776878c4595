/*
 * Checks how `Entity` treats faulty column lists with `__DEV__` off and on. The steps share
 * `metaStore` and build on one another, so their order matters.
 */
import { expect, test, vi } from 'vitest';
import { Column, Entity, metaStore, PrimaryColumn } from './entityMeta.ts';

class Crib {
  uuid = '';
  id = '';
  name = '';
}

test('a faulty declaration stops a release build, and development goes on with it', () => {
  const declare = (...columns: Parameters<typeof Entity<Crib>>[3]) => Entity('Crib', 'br_items', Crib, columns);
  const twoNames = [PrimaryColumn('uuid'), Column('name'), Column('name')] as const;
  const twoKeys = [PrimaryColumn('uuid'), PrimaryColumn('id')] as const;

  vi.stubGlobal('__DEV__', false);
  expect(() => declare(...twoNames)).toThrow('Duplicate register column "name" in model Crib');
  expect(() => declare(...twoKeys)).toThrow('Multiple primary columns in model Crib. Exist one: uuid, to add one: id');
  expect(() => declare(Column('name'))).toThrow('Primary column have not register in model(Crib)');
  // The model is stored in the last step of `Entity`, so a declaration that throws leaves nothing
  // behind.
  expect(metaStore.has('Crib')).toBe(false);

  vi.stubGlobal('__DEV__', true);
  expect(() => declare(Column('name'))).toThrow('Primary column have not register in model(Crib)');
  declare(...twoNames);
  // The later column wins the lookup by name, while the list of basic columns keeps all three
  // entries.
  expect(metaStore.get('Crib')?.name2ColMeta.get('name')).toBe(twoNames[2]);
  expect(metaStore.get('Crib')?.basicColMetas).toEqual(twoNames);
  declare(...twoKeys);
  // With two primary columns, the first one stays the key.
  expect(metaStore.get('Crib')?.primaryColMeta).toBe(twoKeys[0]);

  vi.stubGlobal('__DEV__', false);
  // The declaration itself is valid; it fails because the development steps above have left Crib
  // registered.
  expect(() => declare(PrimaryColumn('uuid'))).toThrow('Duplicate register model: Crib');
});
