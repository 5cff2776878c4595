import { NivoToast } from '#components/toast/NivoToast.ts';

/** Runs developer operations of the host. An older host lacks them, and the error then asks for an upgrade. */
export async function callHost<Result>(operation: () => Result | Promise<Result>): Promise<Result | undefined> {
  try {
    return await operation();
  } catch (error) {
    NivoToast.error((error as Error).message);
    return undefined;
  }
}
