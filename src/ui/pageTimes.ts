import { now } from '@/core/clock';

const toSeconds = (milliseconds: number) => Math.round(milliseconds / 100) / 10;

/** Measures how long each page of a flow is looked at. */
export function createPageTimes(numPages: number) {
  const start = now();
  const times = Array.from({ length: numPages }, () => 0);
  let page = 0;
  let since = start;

  const stop = () => {
    times[page] = (times[page] ?? 0) + now() - since;
    since = now();
  };
  return {
    show(index: number) {
      if (index === page || !(index in times)) return;
      stop();
      page = index;
    },
    /** In seconds, as they are logged. */
    summary() {
      stop();
      const perPage = times.map((time, index) => [
        `time_on_screen_${index + 1}_seconds`,
        toSeconds(time),
      ]);
      return { ...Object.fromEntries(perPage), total_time_seconds: toSeconds(now() - start) };
    },
  };
}
