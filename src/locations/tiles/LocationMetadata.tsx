import { Fragment, type ReactNode } from 'react';
import type { Location } from '@/domain/entities';
import { getStatusLabel, type OpenStatus } from '@/domain/hours/openingHours';
import { useLocationProximity } from '@/domain/position/proximityHooks';
import { getLocationPriceLabel, PRICE_LABELS } from '@/domain/priceLabels';
import type { CheckAverage } from '@/store/records/catalog';
import { StarIcon } from '@/ui/icons/marks';
import { Row } from '@/ui/layout/flex';
import { useTheme } from '@/ui/theme';
import { BaseText, InfoText } from '@/ui/typography';

type LocationMetadataProps = {
  location: Location;
  openStatus?: OpenStatus;
  /** The day that the member looks at, in place of the status. */
  dayLabel?: string;
};

/** In one line: whether the restaurant is open, how it is rated, what it costs, how far it is. */
export function LocationMetadata({ location, openStatus, dayLabel }: LocationMetadataProps) {
  const { gold } = useTheme();
  const { rating } = location;
  const proximity = useLocationProximity(location);
  const day = dayLabel && <InfoText color={gold}>{dayLabel}</InfoText>;
  const items = [
    day || (openStatus && getStatusLabel(openStatus).title),
    rating > 3.5 && <Rating key="rating" value={rating} />,
    getLocationPriceLabel(location),
    // Where the line wraps, the unit stays with its number.
    proximity?.label.replace(' ', '\u00A0'),
  ];
  return <LocationMetadataList items={items.filter(Boolean)} />;
}

function Rating({ value }: { value: number }) {
  const { subFontColor } = useTheme();
  return (
    <InfoText color="subFontColor">
      <StarIcon width={14} height={12} fill={subFontColor} />
      {`\u00A0${value.toFixed(1)}`}
    </InfoText>
  );
}

/** Joins texts and small views by bullets. */
export function LocationMetadataList({ items }: { items: ReactNode[] }) {
  if (items.length === 0) return null;
  return (
    <InfoText color="subFontColor">
      {items.map((item, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the items have no state.
        <Fragment key={index}>
          {index > 0 && ' • '}
          {item}
        </Fragment>
      ))}
    </InfoText>
  );
}

export const BrandAveragePrice = ({ value }: { value: CheckAverage }) => (
  <Row>
    <BaseText>{PRICE_LABELS[value]}</BaseText>
  </Row>
);
