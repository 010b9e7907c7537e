import { PhotoReviewAndUpload } from '../photo-review-and-upload';

/** The review as a screen of its own, with the photo in the route's parameters. */
export function ChatUploadPhotoReview() {
  return <PhotoReviewAndUpload isLast />;
}
