/*
 * Shows the kit's remote and bundled pictures, two selectable body maps and the empty chat view.
 * Remote pictures get their address from one helper, which joins the configured host with a file
 * name. The body maps keep separate selections, and the chat view switches between its failed and
 * loading states without loading anything.
 */
import Pill from 'lucide-react-native/icons/pill';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PoweredByHubero, PoweredByPellor } from '#/chat/src/chat-messages/results/powered-by';
import { configuration } from '#/utils/src/configuration/configuration';
import { ChatEmptyListView } from '#/zelkui/src/chat-empty-list-view/chat-empty-list-view';
import { Header } from '#/zelkui/src/header/header';
import { Svg } from '#/zelkui/src/svg/svg';
import { SvgPicker } from '#/zelkui/src/svg-picker/svg-picker';
import { SvgWrapper } from '#/zelkui/src/svg-wrapper/svg-wrapper';
import { SymptomIcon } from '#/zelkui/src/symptom-icon/symptom-icon';
import type { Section } from '../section';

/**
 * Number keys become strings in `Object.keys` and `Object.entries`, so 3104 is compared as '3104'
 * below. They also come out in ascending order, however they are written here.
 */
const areas = { 3101: 'Head', 3103: 'Chest', 3104: 'Belly', 3106: 'Arms', 3108: 'Legs' };

/**
 * Reads the host on each call and doesn't check that the picture exists; the sample named
 * `no-such-picture` relies on that.
 */
const pictureAt = (name: string) => `${configuration.get('ZELK_CONTENTFUL_HOST')}/pictures/${name}.svg`;

const Pictures = () => (
  <>
    <View style={styles.row}>
      <SymptomIcon uri={pictureAt('headache')} />
      <SymptomIcon uri={pictureAt('cough')} selected />
      <SymptomIcon uri={pictureAt('rash')} shadow size={64} />
      <SymptomIcon uri={pictureAt('no-such-picture')} selected size={64} />
    </View>
    <View style={styles.row}>
      {[48, 96].map((size) => (
        <SvgWrapper key={size} style={{ width: size, height: size }}>
          <Pill color="black" />
        </SvgWrapper>
      ))}
      <PoweredByHubero />
      <PoweredByPellor isIsraeliPhone />
    </View>
    <Svg source={{ uri: pictureAt('care_scene') }} aspectMode="fill" style={styles.banner} />
    <BodyMap picture="body_front" />
    <BodyMap picture="child_body_front" isChild />
    <Loading />
  </>
);

/**
 * Two of these are mounted with different pictures. Their state is local, so a tap on one leaves
 * the other as it was.
 */
function BodyMap({ picture, isChild }: { picture: string; isChild?: boolean }) {
  // Starts with 'Belly' selected. Selecting 3101 gives ['3104', '3101'], and selecting 3104 after
  // that leaves ['3101']. A new array is set each time, because React skips an update when it gets
  // the same reference.
  const [selected, setSelected] = useState(['3104']);
  return (
    <SvgPicker
      source={{ uri: pictureAt(picture) }}
      style={styles.body}
      contentContext={{ is_child: isChild }}
      shortCodes={Object.keys(areas)}
      selected={selected}
      labels={Object.entries(areas).map(([id, label]) => ({ id, label, selected: selected.includes(id) }))}
      onSelect={({ id }) =>
        setSelected(selected.includes(id) ? selected.filter((other) => other !== id) : [...selected, id])
      }
      faceCode="3101"
    />
  );
}

function Loading() {
  // Starts as failed, so the retry button is there to press. Retrying only clears the flag; the
  // header's left button toggles it and is the way back to the failed state.
  const [hasFailed, setFailed] = useState(true);
  return (
    <View style={styles.screen}>
      <ChatEmptyListView
        isEmptyChat
        failedToInitChat={hasFailed}
        onRetryLoadChatPress={() => setFailed(false)}
        renderHeader={() => (
          <Header
            showBack
            centerTitle={hasFailed ? 'Not loaded' : 'Loading'}
            onLeftIconPress={() => setFailed(!hasFailed)}
          />
        )}
      />
    </View>
  );
}

/**
 * Stands below `Pictures` because that is a const and is read here as the module loads.
 */
export const pictures: Section = { title: 'Pictures', isWide: true, Content: Pictures };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12, paddingHorizontal: 20 },
  banner: { width: '100%', height: 120 },
  body: { width: '100%', aspectRatio: 1 },
  screen: { height: 560, overflow: 'hidden' },
});
