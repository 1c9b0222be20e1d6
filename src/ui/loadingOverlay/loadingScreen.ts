import { DateTime } from 'luxon';
import { currentTime } from '@/core/clock';
import { density, getCloudinaryURL, type RemoteImage } from '@/core/images';
import { idOf, numberOf, required, textOf } from '@/core/wire';

export type LoadingScreenRecord = {
  id: number;
  min_duration: number; // milliseconds
  start_date: string;
  end_date: string;
  screen_image_path: string;
};

/** A seasonal picture that shows while the app loads. */
export type AppLoadingScreen = {
  id: number;
  /** How many milliseconds the picture stays at least. */
  minDuration: number;
  startDate: string;
  endDate: string;
  screenImage: RemoteImage;
};

export const toLoadingScreen = (record: LoadingScreenRecord): AppLoadingScreen => ({
  id: idOf(record.id),
  minDuration: numberOf(record.min_duration) ?? 0,
  startDate: required(textOf(record.start_date)),
  endDate: required(textOf(record.end_date)),
  screenImage: {
    ...getCloudinaryURL(
      required(textOf(record.screen_image_path)),
      `${density},c_fill,w_393,h_852,q_75`,
    ),
    priority: 'high',
  },
});

/** The first one whose days include today, the last day to its end. */
export function getActiveScreen(screens: AppLoadingScreen[]): AppLoadingScreen | undefined {
  const time = currentTime();
  return screens.find(
    ({ startDate, endDate }) =>
      time >= DateTime.fromISO(startDate).startOf('day') &&
      time <= DateTime.fromISO(endDate).endOf('day'),
  );
}
