/*
 * Fetches a location's reviews page by page and turns the records of the API into the app's own
 * shape. useLocationReviews drives it: each page carries the number of the next, and the loaded
 * pages are flattened into one list without duplicates.
 */
import { useInfiniteQuery } from '@tanstack/react-query';
import { apiPath } from '@/core/api/apiPath';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { getCloudinaryURL, type RemoteImage } from '@/core/images';
import { idOf, numberOf, required, requiredListOf, textOf } from '@/core/wire';

/** GET /api/v6/app/locations/<id>/reviews?page=<number> */
export type ReviewsReply = { reviews: ReviewRecord[]; next?: number | null };

export type ReviewRecord = {
  id: number;
  author: string;
  review_text: string;
  rating: number;
  timestamp: string;
  icon_image_url: string | { path?: string } | null;
};

export type LocationReview = {
  id: string;
  text: string;
  author?: string;
  rating?: number;
  timestamp?: string;
  icon?: RemoteImage;
};

type ReviewsPage = { data: LocationReview[]; nextPage?: number };

/**
 * A plain string is used as the address as it stands, while an object holds a path from which a
 * Cloudinary address is built. Null, or an object that yields no path, gives no icon.
 */
function parseIcon(icon: ReviewRecord['icon_image_url']): RemoteImage | undefined {
  if (typeof icon === 'string') return { uri: icon };
  const path = textOf(icon?.path);
  return path ? getCloudinaryURL(path) : undefined;
}

/**
 * The text is the one field wrapped in `required`; author, rating, time and icon may be undefined.
 */
export const reviewsAdapter = (record: ReviewRecord): LocationReview => ({
  id: String(idOf(record.id)),
  text: required(textOf(record.review_text)),
  author: textOf(record.author),
  rating: numberOf(record.rating),
  timestamp: textOf(record.timestamp),
  icon: parseIcon(record.icon_image_url),
});

export async function fetchReviews(locationId: number, page = 1): Promise<ReviewsPage> {
  const { data } = await SavoraAPI().get<ReviewsReply>(
    apiPath`/api/v6/app/locations/${locationId}/reviews`,
    { params: { page } },
  );
  return { data: requiredListOf(data.reviews, reviewsAdapter), nextPage: numberOf(data.next) };
}

/** Each once: a new review pushes the last of one page onto the next. */
export const extractReviewsFromPages = ({ pages }: { pages: ReviewsPage[] }): LocationReview[] => [
  ...new Map(pages.flatMap(({ data }) => data).map((review) => [review.id, review])).values(),
];

export function useLocationReviews(locationId: number) {
  // The id in the key gives each location its own cached pages. On a repeated id the Map keeps the
  // place of the first review but the content of the last.
  const query = useInfiniteQuery({
    queryKey: ['location', 'reviews', locationId],
    queryFn: ({ pageParam }) => fetchReviews(locationId, pageParam),
    initialPageParam: 1,
    // An undefined next page tells the query that the end is reached, which turns `hasNextPage`
    // false.
    getNextPageParam: ({ nextPage }) => nextPage,
    select: extractReviewsFromPages,
  });
  const { data = [], isLoading, error, fetchNextPage, hasNextPage, isFetchingNextPage } = query;
  // Also true when the first load fails, as `data` then falls back on an empty list.
  const hideReviews = !isLoading && data.length === 0;
  return { data, isLoading, error, fetchNextPage, hasNextPage, isFetchingNextPage, hideReviews };
}
