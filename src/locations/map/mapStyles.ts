import type { MapStyleRule } from '@/platform/map/map.types';

export const LIGHT_MAP_STYLE: MapStyleRule[] = [
  { featureType: 'poi', elementType: 'labels', stylers: [{ visibility: 'off' }] },
];

const paint = (elementType: string, color: string, featureType?: string): MapStyleRule => ({
  featureType,
  elementType,
  stylers: [{ color }],
});

export const DARK_MAP_STYLE: MapStyleRule[] = [
  { featureType: 'poi', elementType: 'all', stylers: [{ visibility: 'off' }] },
  paint('geometry', '#242f3e'),
  paint('labels.text.fill', '#746855'),
  paint('labels.text.stroke', '#242f3e'),
  paint('labels.text.fill', '#d59563', 'administrative.locality'),
  paint('labels.text.fill', '#d59563', 'poi'),
  paint('geometry', '#263c3f', 'poi.park'),
  paint('labels.text.fill', '#6b9a76', 'poi.park'),
  paint('geometry', '#38414e', 'road'),
  paint('geometry.stroke', '#212a37', 'road'),
  paint('labels.text.fill', '#9ca5b3', 'road'),
  paint('geometry', '#746855', 'road.highway'),
  paint('geometry.stroke', '#1f2835', 'road.highway'),
  paint('labels.text.fill', '#f3d19c', 'road.highway'),
  paint('geometry', '#2f3948', 'transit'),
  paint('labels.text.fill', '#d59563', 'transit.station'),
  paint('geometry', '#17263c', 'water'),
  paint('labels.text.fill', '#515c6d', 'water'),
  paint('labels.text.stroke', '#17263c', 'water'),
];
