import type { DivIcon, LatLngBoundsLiteral, Map as LeafletMap, Marker } from 'leaflet';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { useEvent } from '../effect-event/use-event';
import type { MapPosition, PlaceMapProps } from './types';

type Leaflet = typeof import('leaflet');

/** A map on plain ground: no service delivers the pictures of real maps to a browser. */
export function PlaceMap({ places, center, own, span, selected, onSelect, style }: PlaceMapProps) {
  const frame = useRef<HTMLDivElement>(null);
  const [opened, setOpened] = useState<{ leaflet: Leaflet; map: LeafletMap }>();
  useEffect(() => {
    let map: LeafletMap | undefined;
    let isGone = false;
    void import('leaflet').then((leaflet) => {
      if (isGone || !frame.current) return;
      map = leaflet.map(frame.current, { attributionControl: false, zoomControl: false });
      const ground = new leaflet.GridLayer();
      Object.assign(ground, { createTile: drawBlocks });
      ground.addTo(map);
      setOpened({ leaflet, map });
    });
    return () => {
      isGone = true;
      map?.remove();
    };
  }, []);

  const showAll = useEvent(({ leaflet, map }: { leaflet: Leaflet; map: LeafletMap }) => {
    const [middle = center] = places;
    if (!middle) return;
    const bounds = leaflet.latLngBounds(places.length > 1 ? places.map(toLatLng) : around(middle, span));
    map.fitBounds(bounds, { padding: places.length > 1 ? [24, 48] : [0, 0], maxZoom: 16, animate: false });
  });
  const view = JSON.stringify([places, center, span]);
  const { latitude, longitude } = own ?? {};
  useEffect(() => {
    if (!opened || latitude === undefined || longitude === undefined) return;
    const icon = opened.leaflet.divIcon({ className: '', html: DOT, iconSize: [16, 16] });
    const dot = opened.leaflet.marker([latitude, longitude], { icon, interactive: false, keyboard: false });
    dot.addTo(opened.map);
    return () => void dot.remove();
  }, [opened, latitude, longitude]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: other places need another view
  useEffect(() => {
    if (opened) showAll(opened);
  }, [opened, view]);

  const createMarkers = useEvent(({ leaflet }: { leaflet: Leaflet }) =>
    places.map((place, index) => {
      const marker = leaflet.marker(toLatLng(place), { icon: pin(leaflet), title: place.label, alt: place.label });
      return marker.on('click', () => onSelect?.(index));
    }),
  );
  const [markers, setMarkers] = useState<Marker[]>([]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the markers show the places
  useEffect(() => {
    if (!opened) return;
    const created = createMarkers(opened);
    for (const marker of created) marker.addTo(opened.map);
    setMarkers(created);
    return () => {
      for (const marker of created) marker.remove();
    };
  }, [opened, view]);

  // A marker that gets another icon keeps its element, and with it the keyboard's focus.
  useEffect(() => {
    if (!opened) return;
    for (const [index, marker] of markers.entries()) marker.setIcon(pin(opened.leaflet, index === selected));
  }, [opened, markers, selected]);

  return (
    <View style={style}>
      <style>{LAYERS}</style>
      <div ref={frame} style={{ position: 'absolute', inset: 0, zIndex: 0 }} />
    </View>
  );
}

function toLatLng({ latitude, longitude }: MapPosition): [number, number] {
  return [latitude, longitude];
}

function around({ latitude, longitude }: MapPosition, span: number): LatLngBoundsLiteral {
  const half = span / 2;
  return [
    [latitude - half, longitude - half],
    [latitude + half, longitude + half],
  ];
}

/** What a map without controls needs of the library's own style sheet, which every page of the app would load. */
const LAYERS = `
  .leaflet-container { overflow: hidden; background: #f4f1ea; touch-action: none; }
  .leaflet-pane, .leaflet-layer, .leaflet-tile, .leaflet-tile-container, .leaflet-marker-icon { position: absolute; left: 0; top: 0; }
  .leaflet-tile-pane { z-index: 200; }
  .leaflet-marker-pane { z-index: 600; }
  .leaflet-tile { visibility: hidden; }
  .leaflet-tile-loaded { visibility: inherit; }
  .leaflet-zoom-animated { transform-origin: 0 0; }`;

const PLAIN = '#b3261e';
const CHOSEN = '#0b57d0';

const PIN = `<svg width="44" height="44" viewBox="-6 -2 44 44" aria-hidden="true"><path fill="${PLAIN}" d="M16 0a14 14 0 0 0-14 14c0 10 14 24 14 24s14-14 14-24A14 14 0 0 0 16 0z"/><circle cx="16" cy="14" r="5" fill="#fff"/></svg>`;

const DOT = `<svg width="16" height="16" aria-hidden="true"><circle cx="8" cy="8" r="7" fill="${CHOSEN}" stroke="#fff" stroke-width="2"/></svg>`;

function pin(leaflet: Leaflet, isChosen = false): DivIcon {
  const html = isChosen ? PIN.replace(PLAIN, CHOSEN) : PIN;
  return leaflet.divIcon({ className: '', html, iconSize: [44, 44], iconAnchor: [22, 42] });
}

/** Streets between blocks of houses. */
function drawBlocks(): HTMLCanvasElement {
  const tile = Object.assign(document.createElement('canvas'), { width: 256, height: 256 });
  const pen = tile.getContext('2d');
  if (!pen) return tile;
  pen.fillStyle = '#f4f1ea';
  pen.fillRect(0, 0, 256, 256);
  pen.fillStyle = '#e4dfd3';
  for (const x of [8, 136]) for (const y of [8, 136]) pen.fillRect(x, y, 112, 112);
  return tile;
}
