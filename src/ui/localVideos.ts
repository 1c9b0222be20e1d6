/*
 * Maps names to the videos bundled with the app. `onboarding` and `plating` share one file, so
 * replacing that import changes both.
 */
import checkout from '@/assets/videos/checkout.mp4';
import drizzle from '@/assets/videos/drizzle.mp4';
import plating from '@/assets/videos/plating-dark.mp4';
import platingLight from '@/assets/videos/plating-light.mp4';

const videos = { checkout, drizzle, onboarding: plating, plating, platingLight };

/** One of the app's own videos. */
export const getLocalVideo = (name: keyof typeof videos) => videos[name];
