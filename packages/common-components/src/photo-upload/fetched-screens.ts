// Fetched together: code that two separately fetched screens share goes into a file that a browser loads at start.
export { ChatUploadImageFromGallery } from './chat-wizards/chat-upload-image-from-gallery';
export { ChatUploadPhotoCapture } from './chat-wizards/chat-upload-photo-capture';
export { ChatUploadPhotoReview } from './chat-wizards/chat-upload-photo-review';
export { DocumentScanScreen } from './document-scan/document-scan-screen';
