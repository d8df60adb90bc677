export { ModalStage as OverlayStage } from './ModalStage';
