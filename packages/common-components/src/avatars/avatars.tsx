import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { ofEdition } from '#/utils/src/editions/of-edition';
import type { PartnerType } from '#/wire/src/editions';
import { CareTeamIcon } from '#/zelkui/src/vector-icons/care-team-icon';
import { IntentIcon } from '#/zelkui/src/vector-icons/intent-icon';
import { OrvaneCreshAvatarIcon } from '#/zelkui/src/vector-icons/orvane-cresh-avatar-icon';
import { ZelkAvatarIcon } from '#/zelkui/src/vector-icons/zelk-avatar-icon';
import { DrelmImage } from '../drelm-image/drelm-image';

const SIZE = 48;

const faces: Record<PartnerType, ComponentType> = {
  zelk: () => <ZelkAvatarIcon size={SIZE} style={styles.rounded} />,
  pravel: () => <IntentIcon size={SIZE} style={styles.rounded} />,
  orvane_cresh: () => <OrvaneCreshAvatarIcon size={SIZE} style={styles.rounded} />,
  wendril: () => <IntentIcon />,
};

/** The interviewer's face in the build's edition. */
export function ChatAvatar() {
  const Face = ofEdition(faces);
  return <Face />;
}

export function CareTeamAvatar() {
  return <CareTeamIcon size={SIZE} style={styles.rounded} />;
}

export function DoctorAvatar({ uri }: { uri?: string }) {
  return (
    <View style={styles.centred}>
      {uri ? <DrelmImage source={{ uri }} resizeMode="contain" style={styles.photo} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  rounded: { borderRadius: 18, overflow: 'hidden' },
  centred: { alignItems: 'center', justifyContent: 'center' },
  photo: { width: SIZE, height: SIZE, borderRadius: SIZE / 2 },
});
