import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DebugLabel } from '#/common-components/src/debug-label/debug-label';
import { device } from '#/platform/src/device';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { ld } from '#/utils/src/feature-flags/ld';
import { memberProvider } from '#/utils/src/members/member-provider';
import { readRemoteInfraNamespace } from './remote-infra-namespace';

/** Tells testers which build they have before them, and in whose name. */
export const BuildInfoDebugWatermark = observer(function BuildInfoDebugWatermark() {
  const [namespace, setNamespace] = useState<string | null>(null);
  useEffect(() => {
    readRemoteInfraNamespace().then(setNamespace, () => {});
  }, []);

  const { userId } = Container.getInstance(Ids.UserProvider);
  const build = [device.bundleId, device.appVersion, userId, namespace && `Infra: ${namespace}`];
  const member = `active member id: ${memberProvider.activeMember?.id}`;
  return (
    <View pointerEvents="none" style={styles.overlay}>
      <DebugLabel>{build.filter((part) => part).join(' ')}</DebugLabel>
      <ld.LaunchDarklyShow flagKey="enable-member-id-watermark">
        <DebugLabel>{member}</DebugLabel>
      </ld.LaunchDarklyShow>
    </View>
  );
});

const styles = StyleSheet.create({ overlay: { position: 'absolute', top: 40, left: 0, right: 0 } });
