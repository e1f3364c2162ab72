Pod::Spec.new do |s|
  s.name = 'VideoSize'
  s.version = '1.0.0'
  s.summary = 'Tells how large a video of the photo library is'
  s.author = 'Zorvela'
  s.license = 'UNLICENSED'
  s.homepage = 'https://zorvela.example'
  s.platforms = { :ios => '16.4' }
  s.swift_version = '5.9'
  s.source = { git: '' }
  s.static_framework = true
  s.dependency 'ExpoModulesCore'
  s.source_files = '**/*.swift'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }
end
