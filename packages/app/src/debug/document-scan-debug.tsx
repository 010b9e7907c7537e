/*
 * Starts a scan of both sides of a document at the press of a button and keeps the latest record
 * in component state. The record decides what is drawn: nothing before the first scan, a card with
 * only a title if no front image came back, and otherwise the fields and the images. A further
 * scan replaces the record.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { scan } from '#/common-components/src/photo-upload/document-scan/scan';
import type { IdScanResult } from '#/common-components/src/photo-upload/document-scan/scan-record';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import { imageURIFromBase64 } from '#/utils/src/files/image-uri-from-base64';
import { Card } from '#/zelkui/src/card/card';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';

/** Runs the scan and shows what it read. Nothing is stored or sent. */
export function DocumentScanDebug() {
  const [record, setRecord] = useState<Partial<IdScanResult>>();
  // Made in a state initializer so that one guarded function lasts as long as the component. Made
  // anew at each render, it would not know of a scan that is still running.
  const [runScan] = useState(() => oneRunAtATime(async () => setRecord(await scan({ scanBothSides: true }))));
  return (
    <>
      <ZelkButton title="Scan an identity document" variant={ButtonVariant.Outlined} onPress={() => runScan()} />
      {record && (
        <Card title={record.image ? 'What was read' : 'The scanner did not start'}>
          {record.image ? <Reading {...record} /> : null}
        </Card>
      )}
    </>
  );
}

/**
 * The lines are joined into one selectable text, so the reading can be copied as a whole.
 */
function Reading(record: Partial<IdScanResult>) {
  const day = (date: Date | undefined) => dayjs(date).format('MM/DD/YYYY');
  return (
    <>
      <Text selectable typo={Typography.InfoInfo}>
        {[
          `Name: ${record.firstName} ${record.lastName}`,
          `Sex: ${record.sex ?? 'not given'}`,
          `Born: ${day(record.dob)}`,
          `Expires: ${day(record.expirationDate)}`,
          `Address: ${record.street}, ${record.city}, ${record.state} ${record.zipCode}`,
        ].join('\n')}
      </Text>
      <Side label="The front" image={record.image} />
      <Side label="The back" image={record.backImage} />
    </>
  );
}

/**
 * Reading is drawn only when there is a front image, so in practice it is the back that may be
 * missing and is then left out.
 */
function Side({ label, image }: { label: string; image: string | undefined }) {
  if (!image) return null;
  // The record holds bare base64, which Image can't take as a source until it has been turned into
  // a URI.
  return <Image accessibilityLabel={label} source={{ uri: imageURIFromBase64(image) }} style={styles.side} />;
}

const styles = StyleSheet.create({ side: { width: '100%', height: 200, borderRadius: 8 } });
