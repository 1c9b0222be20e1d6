Pod::Spec.new do |s|
  s.name             = 'AddressCompleter'
  s.version          = '1.0.0'
  s.summary          = 'Completes street addresses with the maps of the system.'
  s.author           = 'Savora'
  s.homepage         = 'https://www.savora.example'
  s.source           = { git: '' }
  s.platforms        = { :ios => '16.4' }
  s.swift_version    = '5.9'
  s.static_framework = true
  s.source_files     = '*.swift'
  s.frameworks       = 'MapKit'

  s.dependency 'ExpoModulesCore'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }
end
