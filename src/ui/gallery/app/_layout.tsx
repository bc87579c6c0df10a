export { GalleryLayout as default } from '@/ui/gallery/GalleryLayout';
