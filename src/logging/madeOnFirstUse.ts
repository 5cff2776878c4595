/** An object whose members are created on first access: thousands of functions would slow down start-up. */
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
