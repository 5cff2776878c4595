/** A partner's quote form inside posts. It renders nothing. */
export function ConsumersAdvocateForm(_props: { vertical: string }) {
  return null;
}
