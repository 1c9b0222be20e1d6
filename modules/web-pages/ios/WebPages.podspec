Pod::Spec.new do |s|
  s.name             = 'WebPages'
  s.version          = '1.0.0'
  s.summary          = 'Forgets what web pages inside the app have kept.'
  s.author           = 'Savora'
  s.homepage         = 'https://www.savora.example'
  s.source           = { git: '' }
  s.platforms        = { :ios => '16.4' }
  s.swift_version    = '5.9'
  s.static_framework = true
  s.source_files     = '*.swift'
  s.frameworks       = 'WebKit'

  s.dependency 'ExpoModulesCore'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }
end
