import { StyleSheet } from 'react-native';
import { NavService } from '#/navigation/src/nav-service';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Color } from '../color';
import { EmptyState } from '../empty-state/empty-state';
import { ErrorIcon } from '../vector-icons/error-icon';
import { View } from '../view/view';

/** Stands in for a screen whose code a browser can't fetch, until the connection is back. */
export function WaitingForConnection() {
  const content = Container.getInstance(Ids.Content);
  const leave = useLeaveOwnRoute();
  const back = { title: content.getString('common.back', 'Back'), onPress: leave };
  return (
    <View backgroundColor={Color.SurfaceDim} style={styles.screen}>
      <EmptyState
        isAlert
        illustration={<ErrorIcon />}
        title={content.getString('common.offline.title')}
        message={content.getString('common.offline.body')}
        action={NavService.isStackStart() ? undefined : back}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
