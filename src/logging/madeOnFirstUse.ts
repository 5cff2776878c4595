/** An object whose members are made when they are first read: thousands of functions are too many for a start. */
export function madeOnFirstUse<Members extends object>(
  make: (name: string) => Members[keyof Members] | undefined,
): Members {
  return new Proxy({} as Record<string | symbol, unknown>, {
    get(made, name) {
      if (typeof name === 'string') made[name] ??= make(name);
      return made[name];
    },
  }) as Members;
}
