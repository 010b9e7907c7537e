import type { Map as LeafletMap } from 'leaflet';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { PlaceMapProps } from './types';

/** A map around one place, on plain ground: no service delivers the pictures of real maps to a browser. */
export function PlaceMap({ latitude, longitude, span, label, style }: PlaceMapProps) {
  const frame = useRef<HTMLDivElement>(null);
  useEffect(() => {
    let map: LeafletMap | undefined;
    let isGone = false;
    void import('leaflet').then((leaflet) => {
      if (isGone || !frame.current) return;
      map = leaflet.map(frame.current, { attributionControl: false, zoomControl: false });
      const half = span / 2;
      map.fitBounds([
        [latitude - half, longitude - half],
        [latitude + half, longitude + half],
      ]);
      const ground = new leaflet.GridLayer();
      Object.assign(ground, { createTile: drawBlocks });
      ground.addTo(map);
      const icon = leaflet.divIcon({ className: '', html: PIN, iconSize: [32, 40], iconAnchor: [16, 38] });
      leaflet.marker([latitude, longitude], { icon, title: label, alt: label }).addTo(map);
    });
    return () => {
      isGone = true;
      map?.remove();
    };
  }, [latitude, longitude, span, label]);

  return (
    <View style={style}>
      <style>{LAYERS}</style>
      <div ref={frame} style={{ position: 'absolute', inset: 0, zIndex: 0 }} />
    </View>
  );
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

const PIN =
  '<svg width="32" height="40" viewBox="0 0 32 40" aria-hidden="true"><path fill="#b3261e" d="M16 0a14 14 0 0 0-14 14c0 10 14 24 14 24s14-14 14-24A14 14 0 0 0 16 0z"/><circle cx="16" cy="14" r="5" fill="#fff"/></svg>';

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
