import ExpoModulesCore
import WebKit

public final class WebPagesModule: Module {
  public func definition() -> ModuleDefinition {
    Name("WebPages")

    // WebKit's store may only be used on the main thread.
    AsyncFunction("forgetAll") { (promise: Promise) in
      WKWebsiteDataStore.default().removeData(
        ofTypes: WKWebsiteDataStore.allWebsiteDataTypes(),
        modifiedSince: .distantPast
      ) {
        promise.resolve()
      }
    }.runOnQueue(.main)
  }
}
