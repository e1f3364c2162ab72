/** Why the app asks for a permission, by language. iOS shows these texts in its permission dialogs. */
const permissionTexts = {
  en: {
    NSCameraUsageDescription: 'Zorvela uses the camera for the photos in your posts and reviews.',
    NSMicrophoneUsageDescription: 'Zorvela uses the microphone for the sound of your videos.',
    NSLocationWhenInUseUsageDescription: 'Zorvela uses your location to show plant-based food near you.',
    NSMotionUsageDescription: 'Zorvela does not use your motion and fitness data.',
    NSPhotoLibraryUsageDescription: 'Zorvela uses your photos and videos for your posts and reviews.',
    NSPhotoLibraryAddUsageDescription: 'Zorvela saves the photos that you take for your posts to your library.',
  },
  es: {
    NSCameraUsageDescription: 'Zorvela usa la cámara para las fotos de tus publicaciones y reseñas.',
    NSMicrophoneUsageDescription: 'Zorvela usa el micrófono para el sonido de tus videos.',
    NSLocationWhenInUseUsageDescription: 'Zorvela usa tu ubicación para mostrarte opciones veganas cerca de ti.',
    NSMotionUsageDescription: 'Zorvela no usa tus datos de movimiento y actividad física.',
    NSPhotoLibraryUsageDescription: 'Zorvela usa tus fotos y videos para tus publicaciones y reseñas.',
    NSPhotoLibraryAddUsageDescription: 'Zorvela guarda en tu fototeca las fotos que haces para tus publicaciones.',
  },
  fr: {
    NSCameraUsageDescription: 'Zorvela utilise l’appareil photo pour les photos de tes posts et de tes avis.',
    NSMicrophoneUsageDescription: 'Zorvela utilise le micro pour le son de tes vidéos.',
    NSLocationWhenInUseUsageDescription: 'Zorvela utilise ta position pour te montrer des options vegan près de toi.',
    NSMotionUsageDescription: 'Zorvela n’utilise pas tes données de mouvement et d’activité physique.',
    NSPhotoLibraryUsageDescription: 'Zorvela utilise tes photos et tes vidéos pour tes posts et tes avis.',
    NSPhotoLibraryAddUsageDescription: 'Zorvela garde dans ta photothèque les photos que tu prends pour tes posts.',
  },
  it: {
    NSCameraUsageDescription: 'Zorvela usa la fotocamera per le foto dei tuoi post e delle tue recensioni.',
    NSMicrophoneUsageDescription: 'Zorvela usa il microfono per l’audio dei tuoi video.',
    NSLocationWhenInUseUsageDescription: 'Zorvela usa la tua posizione per mostrarti opzioni vegane vicino a te.',
    NSMotionUsageDescription: 'Zorvela non usa i dati sui tuoi movimenti e sulla tua attività fisica.',
    NSPhotoLibraryUsageDescription: 'Zorvela usa le tue foto e i tuoi video per i tuoi post e le tue recensioni.',
    NSPhotoLibraryAddUsageDescription: 'Zorvela salva nella tua libreria le foto che scatti per i tuoi post.',
  },
  ja: {
    NSCameraUsageDescription: '投稿やレビューの写真を撮るためにカメラを使います。',
    NSMicrophoneUsageDescription: '動画の音声を録音するためにマイクを使います。',
    NSLocationWhenInUseUsageDescription: '近くのヴィーガンメニューを表示するために位置情報を使います。',
    NSMotionUsageDescription: 'モーションとフィットネスのデータは使いません。',
    NSPhotoLibraryUsageDescription: '投稿やレビューに載せるために写真と動画を使います。',
    NSPhotoLibraryAddUsageDescription: '投稿のために撮った写真をライブラリに保存します。',
  },
  pt: {
    NSCameraUsageDescription: 'O Zorvela usa a câmera para as fotos das suas publicações e avaliações.',
    NSMicrophoneUsageDescription: 'O Zorvela usa o microfone para o som dos seus vídeos.',
    NSLocationWhenInUseUsageDescription: 'O Zorvela usa sua localização para mostrar opções veganas perto de você.',
    NSMotionUsageDescription: 'O Zorvela não usa seus dados de movimento e atividade física.',
    NSPhotoLibraryUsageDescription: 'O Zorvela usa suas fotos e vídeos nas suas publicações e avaliações.',
    NSPhotoLibraryAddUsageDescription: 'O Zorvela guarda na sua fototeca as fotos que você tira para as publicações.',
  },
  'zh-Hans': {
    NSCameraUsageDescription: 'Zorvela 使用相机为你的帖子和点评拍照。',
    NSMicrophoneUsageDescription: 'Zorvela 使用麦克风录制视频的声音。',
    NSLocationWhenInUseUsageDescription: 'Zorvela 使用你的位置来显示附近的纯素美食。',
    NSMotionUsageDescription: 'Zorvela 不会使用你的运动与健身数据。',
    NSPhotoLibraryUsageDescription: 'Zorvela 使用你的照片和视频来发布帖子和点评。',
    NSPhotoLibraryAddUsageDescription: 'Zorvela 会把你为帖子拍的照片保存到相册。',
  },
};

// The outer keys are language codes, and `zh-Hans` names the script as well. The inner keys are
// those of iOS's `Info.plist`, so they must keep their exact spelling. All seven languages have
// the same six keys; a new permission needs its text in each of them. iOS ends an app that asks
// for protected data without such a text, so an entry should go only when nothing in the app,
// libraries included, touches that data. Reading the photo library and adding to it are separate
// permissions with separate texts. The Japanese texts leave out the app's name, while the other
// languages have it in every text.
module.exports = { permissionTexts };
