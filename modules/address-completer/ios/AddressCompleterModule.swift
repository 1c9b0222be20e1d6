import ExpoModulesCore
import MapKit

public final class AddressCompleterModule: Module {
  public func definition() -> ModuleDefinition {
    Name("AddressCompleter")

    // MapKit's searches start and answer on the main thread.
    AsyncFunction("complete") { (text: String, near: MapRegion?, promise: Promise) in
      Completion(promise: promise).start(text: text, near: near?.coordinateRegion)
    }.runOnQueue(.main)

    AsyncFunction("regionOf") { (text: String, promise: Promise) in
      let request = MKLocalSearch.Request()
      request.naturalLanguageQuery = text
      request.resultTypes = .address
      MKLocalSearch(request: request).start { response, error in
        guard let response, let place = response.mapItems.first else {
          promise.reject("ERR_PLACE_NOT_FOUND", error?.localizedDescription ?? "No such place")
          return
        }
        // The region holds all places found, so its centre may be none of them.
        let center = place.placemark.coordinate
        let span = response.boundingRegion.span
        let region: [String: Double] = [
          "latitude": center.latitude,
          "longitude": center.longitude,
          "latitudeDelta": span.latitudeDelta,
          "longitudeDelta": span.longitudeDelta,
        ]
        promise.resolve(region)
      }
    }.runOnQueue(.main)
  }
}

struct MapRegion: Record {
  @Field var latitude: Double = 0
  @Field var longitude: Double = 0
  @Field var latitudeDelta: Double = 0
  @Field var longitudeDelta: Double = 0

  /// Nothing for a region that isn't on the globe.
  var coordinateRegion: MKCoordinateRegion? {
    let center = CLLocationCoordinate2D(latitude: latitude, longitude: longitude)
    guard CLLocationCoordinate2DIsValid(center),
      (0...180).contains(latitudeDelta),
      (0...360).contains(longitudeDelta)
    else { return nil }
    let span = MKCoordinateSpan(latitudeDelta: latitudeDelta, longitudeDelta: longitudeDelta)
    return MKCoordinateRegion(center: center, span: span)
  }
}
