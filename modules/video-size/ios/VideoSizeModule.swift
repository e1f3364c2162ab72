import ExpoModulesCore
import Photos

public class VideoSizeModule: Module {
  public func definition() -> ModuleDefinition {
    Name("VideoSize")

    AsyncFunction("read") { (address: String) -> Double in
      let id = String(address.dropFirst("ph://".count))
      guard let video = PHAsset.fetchAssets(withLocalIdentifiers: [id], options: nil).firstObject else {
        return 0
      }
      // Of a video that was cut on the phone, the newer one is posted.
      let files = PHAssetResource.assetResources(for: video)
      let file = files.first { $0.type == .fullSizeVideo } ?? files.first { $0.type == .video }
      // The library knows it also of what lies in iCloud alone, but has no property for it.
      guard let file, file.responds(to: Selector(("fileSize"))) else {
        return 0
      }
      return (file.value(forKey: "fileSize") as? NSNumber)?.doubleValue ?? 0
    }
  }
}
