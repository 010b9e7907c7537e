import type { ExpoConfig } from 'expo/config';
import { withAndroidManifest } from 'expo/config-plugins';

type NativeProjects = Required<Pick<ExpoConfig, 'plugins'>> & { blockedPermissions: string[] };

/** Schemes of the map apps that the app looks for; a phone answers only for schemes that are declared. */
const MAP_SCHEMES = { ios: ['maps', 'comgooglemaps', 'waze'], android: ['applemaps', 'geo', 'waze'] };

/** What the device modules need of the native projects. iOS shows these reasons when it asks, and ends an app without one. */
export function describeNativeProjects(appName: string): NativeProjects {
  const cameraPermission = `${appName} uses the camera for photos to your care team and for video visits.`;
  const microphonePermission = `${appName} uses the microphone for video visits.`;
  return {
    plugins: [
      ['expo-secure-store', { faceIDPermission: false }],
      ['expo-camera', { cameraPermission, microphonePermission }],
      [
        'expo-image-picker',
        { photosPermission: `${appName} opens your photos so that you can send one to your care team.` },
      ],
      [
        'expo-location',
        {
          locationWhenInUsePermission: `${appName} uses your location to find care near you.`,
          locationAlwaysPermission: false,
          locationAlwaysAndWhenInUsePermission: false,
          motionUsagePermission: false,
        },
      ],
      [
        'expo-tracking-transparency',
        { userTrackingPermission: `If you allow it, ${appName} learns which advertisement led you here.` },
      ],
      ['expo-audio', { microphonePermission, enableBackgroundPlayback: false }],
      'react-native-email-link',
    ],

    // Modules ask for these on behalf of things that the app doesn't use them for.
    blockedPermissions: ['android.permission.READ_PHONE_STATE', 'com.google.android.gms.permission.AD_ID'],
  };
}

export function withMapApps(config: ExpoConfig): ExpoConfig {
  const infoPlist = { ...config.ios?.infoPlist, LSApplicationQueriesSchemes: MAP_SCHEMES.ios };
  return withAndroidManifest({ ...config, ios: { ...config.ios, infoPlist } }, (project) => {
    project.modResults.manifest.queries.push({
      intent: MAP_SCHEMES.android.map((scheme) => ({
        action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
        data: [{ $: { 'android:scheme': scheme } }],
      })),
    });
    return project;
  });
}
