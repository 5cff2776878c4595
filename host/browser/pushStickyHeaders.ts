/**
 * Lets each sticky header push the previous one off the screen, as on a phone. The browser leaves the previous one in
 * place, where it shows below a section without a header.
 */
export function pushStickyHeaders(): void {
  const push = ({ target: list }: Event) => {
    if (!(list instanceof HTMLElement)) return;
    const headers = [...list.querySelectorAll<HTMLElement>(':scope > * > [class*="r-position-"]')].filter(
      (row) => getComputedStyle(row).position === 'sticky',
    );
    const { top } = list.getBoundingClientRect();
    for (const [index, header] of headers.entries()) {
      const next = headers[index + 1];
      const room = next ? next.getBoundingClientRect().top - top : Number.POSITIVE_INFINITY;
      header.style.top = `${Math.min(0, room - header.offsetHeight)}px`;
    }
  };
  window.addEventListener('scroll', push, { capture: true });
}
