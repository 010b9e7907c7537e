export interface ImageWizardOptions {
  /** The camera when absent. */
  type?: 'gallery';
  /** Gets the stored photo's address, after the wizard has closed. */
  onDone?: (photo: { signedUrl: string }) => void;
  onCancel?: () => void;
  /** Gets the photo that is on its way when a link leads elsewhere. `onDone` gets it as well. */
  onLeft?: (photo: Promise<{ signedUrl: string } | undefined>) => void;
  picturePrefix?: string;
  cameraSide?: 'back' | 'front';
  prescriptionPhotoTake?: boolean;
  showPhotoReviewComponent?: boolean;
  onClosePress?: () => void;
  /** The open chat, which the wizard finds out by itself. */
  askedBy?: string;
}

/** Implemented in `app/src/services/chat/image-wizard`. */
export interface ImageWizard {
  wizardCallback(options: ImageWizardOptions): void;
}
