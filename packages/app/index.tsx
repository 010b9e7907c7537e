import { AppRegistry, Text } from 'react-native';

const DrelmApp = () => <Text>Zelk</Text>;

AppRegistry.registerComponent('DrelmApp', () => DrelmApp);
if (typeof document !== 'undefined') {
  AppRegistry.runApplication('DrelmApp', { rootTag: document.getElementById('root') });
}
