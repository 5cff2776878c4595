/** A move shorter than this counts as a click. */
const DRAG_THRESHOLD = 8;
/** A drag this long turns a pager's page. */
const SWIPE_DISTANCE = 50;

function horizontalScrollerAround(target: Element | null): Element | null {
  if (!target || target.matches('input, textarea')) return null;
  const scrolls = target.scrollWidth > target.clientWidth && /auto|scroll/.test(getComputedStyle(target).overflowX);
  return scrolls ? target : horizontalScrollerAround(target.parentElement);
}

function drag(scroller: HTMLElement, start: MouseEvent): void {
  const startLeft = scroller.scrollLeft;
  const listeners = new AbortController();
  const options = { capture: true, signal: listeners.signal };
  const isPager = getComputedStyle(scroller).scrollSnapType !== 'none' || Boolean(scroller.style.scrollSnapType);
  let isDragging = false;

  const move = ({ clientX, clientY }: MouseEvent) => {
    const distance = start.clientX - clientX;
    isDragging ||= Math.abs(distance) > Math.max(DRAG_THRESHOLD, Math.abs(start.clientY - clientY));
    if (!isDragging) return;
    // Snapping would undo every step of the drag.
    if (isPager) scroller.style.scrollSnapType = 'none';
    scroller.scrollLeft = startLeft + distance;
  };
  const release = ({ clientX }: MouseEvent) => {
    // The click that follows the release must still be caught.
    setTimeout(() => listeners.abort());
    window.removeEventListener('mousemove', move, options);
    if (!isDragging || !isPager) return;
    const distance = start.clientX - clientX;
    const turn = Math.abs(distance) > SWIPE_DISTANCE ? Math.sign(distance) : 0;
    const page = Math.round(startLeft / scroller.clientWidth) + turn;
    // react-native-web replaces the element's `scrollTo` with its own.
    scroller.scroll({ left: page * scroller.clientWidth, behavior: 'smooth' });
    scroller.onscrollend = () => {
      const isOnPage = Math.round(scroller.scrollLeft) % scroller.clientWidth === 0;
      if (isOnPage) scroller.style.removeProperty('scroll-snap-type');
    };
  };
  window.addEventListener('mousemove', move, options);
  window.addEventListener('mouseup', release, options);
  window.addEventListener('click', (event) => isDragging && event.stopPropagation(), options);
}

/** Lets the mouse drag pagers and carousels, as a finger does. */
export function dragScrollers(): void {
  window.addEventListener('dragstart', (event) => event.preventDefault());
  window.addEventListener(
    'mousedown',
    (event) => {
      const scroller = event.button === 0 && horizontalScrollerAround(event.target as Element);
      if (scroller instanceof HTMLElement) drag(scroller, event);
    },
    { capture: true },
  );
}
