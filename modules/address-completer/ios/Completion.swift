import ExpoModulesCore
import MapKit

/// One question with a completer of its own: a shared one answers only the latest text.
final class Completion: NSObject, MKLocalSearchCompleterDelegate {
  private static let timeLimit: TimeInterval = 15

  private let completer = MKLocalSearchCompleter()
  private var promise: Promise?

  init(promise: Promise) {
    self.promise = promise
    super.init()
  }

  func start(text: String, near region: MKCoordinateRegion?) {
    completer.delegate = self
    completer.resultTypes = .address
    if let region {
      completer.region = region
    }
    completer.queryFragment = text

    // This also keeps the object alive: a completer doesn't hold its delegate.
    DispatchQueue.main.asyncAfter(deadline: .now() + Self.timeLimit) {
      self.finish()?.reject("ERR_COMPLETION_FAILED", "The completer didn't answer")
    }
  }

  func completerDidUpdateResults(_ completer: MKLocalSearchCompleter) {
    let texts: [String] = completer.results.map { result in
      [result.title, result.subtitle].filter { !$0.isEmpty }.joined(separator: ", ")
    }
    finish()?.resolve(texts)
  }

  func completer(_ completer: MKLocalSearchCompleter, didFailWithError error: Error) {
    if (error as? MKError)?.code == .placemarkNotFound {
      finish()?.resolve([String]())
    } else {
      finish()?.reject("ERR_COMPLETION_FAILED", error.localizedDescription)
    }
  }

  /// Gives the promise to the first caller only: a completer may report several times.
  private func finish() -> Promise? {
    let open = promise
    promise = nil
    completer.delegate = nil
    completer.cancel()
    return open
  }
}
