import ExpoModulesCore
import WebKit

public class PageDataModule: Module {
  public func definition() -> ModuleDefinition {
    Name("PageData")

    AsyncFunction("clear") {
      await WKWebsiteDataStore.default().removeData(
        ofTypes: WKWebsiteDataStore.allWebsiteDataTypes(),
        modifiedSince: .distantPast
      )
    }
  }
}
