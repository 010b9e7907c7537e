import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import type { PartnerType } from '#/wire/src/editions';
import { Gradient } from '#/zelkui/src/gradient/gradient';
import { Nurse, Physician, Professor } from '../../screens/welcome/artwork/clinicians';
import { Portrait } from '../../screens/welcome/artwork/portrait';

interface CardLook {
  /** Fills the card, and keeps all below its top dark for white text. */
  Picture?: ComponentType;
  /** The small icons'; their own when absent. */
  icons?: { fill: string; iconColor: string };
}

/** What an edition's card has in place of the plain one. */
export const cardLooks: Record<PartnerType, CardLook> = {
  zelk: {},
  pravel: {},
  orvane_cresh: { Picture: OrvaneBookVideoVisitBackground },
  wendril: { Picture: WendrilBookVideoVisitBackground, icons: { fill: '#FFFFFF', iconColor: '#045996' } },
};

/** A clinician in a call, between two leaves. */
function WendrilBookVideoVisitBackground() {
  return (
    <Scene from="#045996" to="#023264">
      <Path d="M112 112C70 108 52 80 56 44c40 2 62 28 56 68Z" fill="#FFFFFF" fillOpacity={0.12} />
      <Path d="M246 112c42-4 60-32 56-68-40 2-62 28-56 68Z" fill="#FFFFFF" fillOpacity={0.12} />
      <Portrait at={[179, 66]} radius={44}>
        <Nurse />
      </Portrait>
      <Circle cx={216} cy={94} r={15} fill="#FF5A00" />
      <Rect x={207.5} y={89} width={12} height={10} rx={2.5} fill="#FFFFFF" />
      <Path d="M220 93l5-3v8l-5-3Z" fill="#FFFFFF" />
    </Scene>
  );
}

/** The care team on its rings. */
function OrvaneBookVideoVisitBackground() {
  return (
    <Scene from="#1261C1" to="#004A9E">
      <G fill="none" stroke="#FFFFFF" strokeOpacity={0.18} strokeWidth={1.5}>
        <Path d="M102 66a77 77 0 0 1 154 0" />
        <Path d="M48 100a135 135 0 1 1 262 0" />
      </G>
      <Portrait at={[102, 78]} radius={28}>
        <Professor />
      </Portrait>
      <Portrait at={[256, 78]} radius={28}>
        <Nurse />
      </Portrait>
      <Portrait at={[179, 66]} radius={42}>
        <Physician />
      </Portrait>
    </Scene>
  );
}

function Scene({ from, to, children }: { from: string; to: string; children: ReactNode }) {
  return (
    <View aria-hidden style={StyleSheet.absoluteFill}>
      <Gradient {...{ from, to }} />
      <View>
        <Svg width="100%" height={120} viewBox="0 0 358 120">
          {children}
        </Svg>
      </View>
    </View>
  );
}
