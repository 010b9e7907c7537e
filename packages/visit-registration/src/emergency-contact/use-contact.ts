import { useEffect, useState } from 'react';
import { createLogger } from '#/utils/src/logging/create-logger';
import { type EmergencyContactRecord, NOBODY, readContact } from './contact-record';

const log = createLogger('visit-registration/src/emergency-contact/use-contact');

/** The contact to begin with, once it is read. One that can't be read is asked for anew. */
export function useContact(memberId: string | undefined): EmergencyContactRecord | undefined {
  const [contact, setContact] = useState<EmergencyContactRecord>();
  useEffect(() => {
    let isShown = true;
    void readContact(memberId)
      .catch((error) => {
        log.error('The emergency contact was not read', error);
        return NOBODY;
      })
      .then((found) => isShown && setContact(found));
    return () => {
      isShown = false;
    };
  }, [memberId]);
  return contact;
}
