/** The place of a partner's quote form inside posts. It draws nothing until the form is built. */
export function ConsumersAdvocateForm(_props: { vertical: string }) {
  return null;
}
