/** A partner’s quote form inside posts. Nothing is drawn in its place. */
export function ConsumersAdvocateForm(_props: { vertical: string }) {
  return null;
}
