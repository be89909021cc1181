import { keptFiles } from './keptFiles';
import type { Photos, RawPhoto } from './photos';

/** The browser's own file window; on a phone's browser `capture` opens the camera instead. */
function chooseFiles(settings: { multiple?: boolean; capture?: string }): Promise<File[]> {
  return new Promise((resolve, reject) => {
    // Without a fresh press the browser opens nothing, and says nothing.
    if (navigator.userActivation?.isActive === false) {
      reject(new Error('Photos can only be chosen after a press'));
      return;
    }
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = 'image/*';
    Object.assign(input, settings);
    if (settings.capture) input.setAttribute('capture', settings.capture);
    input.onchange = () => resolve([...(input.files ?? [])]);
    input.oncancel = () => resolve([]);
    input.click();
  });
}

function loadImage(uri: string): Promise<HTMLImageElement> {
  return new Promise((resolve, reject) => {
    const image = new Image();
    image.onload = () => resolve(image);
    image.onerror = () => reject(new Error('The photo could not be read'));
    image.src = uri;
  });
}

async function toRawPhoto(file: File): Promise<RawPhoto> {
  const uri = URL.createObjectURL(file);
  const { naturalWidth, naturalHeight } = await loadImage(uri);
  return { uri, width: naturalWidth, height: naturalHeight };
}

let scaled = 0;

/** Some browsers forget that they were asked, or can't be asked what they remember. */
let hasGivenCamera = false;

export const photos: Photos = {
  async takePhoto() {
    const [file] = await chooseFiles({ capture: 'environment' });
    return file ? toRawPhoto(file) : null;
  },

  getLostPhoto: async () => null,

  async pickPhotos(limit) {
    const files = await chooseFiles({ multiple: limit > 1 });
    return Promise.all(files.slice(0, limit).map(toRawPhoto));
  },

  async scalePhoto(photo, width, height) {
    const image = await loadImage(photo.uri);
    const scale = Math.min(1, width / image.naturalWidth, height / image.naturalHeight);
    const canvas = document.createElement('canvas');
    canvas.width = Math.max(1, Math.round(image.naturalWidth * scale));
    canvas.height = Math.max(1, Math.round(image.naturalHeight * scale));
    const context = canvas.getContext('2d');
    if (!context) throw new Error('The photo could not be scaled');
    // A JPEG has no transparency: what shines through would turn black.
    context.fillStyle = '#ffffff';
    context.fillRect(0, 0, canvas.width, canvas.height);
    context.drawImage(image, 0, 0, canvas.width, canvas.height);
    URL.revokeObjectURL(photo.uri);

    // The address holds the picture itself, so a form can turn it into a file at once.
    const uri = canvas.toDataURL('image/jpeg', 0.5);
    scaled += 1;
    const name = `photo-${Date.now()}-${scaled}.jpg`;
    const size = atob(uri.slice(uri.indexOf(',') + 1)).length;
    return { uri, path: name, name, size, width: canvas.width, height: canvas.height };
  },

  forgetAll: keptFiles.forgetAll,

  cameraPermission: {
    async get() {
      const status = await navigator.permissions
        ?.query({ name: 'camera' as PermissionName })
        .catch(() => null);
      return status?.state === 'granted' || (status?.state !== 'denied' && hasGivenCamera);
    },
    async request() {
      try {
        const stream = await navigator.mediaDevices.getUserMedia({ video: true });
        stream.getTracks().forEach((track) => track.stop());
        hasGivenCamera = true;
      } catch (error) {
        // Where there is no camera, nobody has refused it.
        hasGivenCamera = error instanceof DOMException && error.name === 'NotFoundError';
      }
      return hasGivenCamera;
    },
  },
};
