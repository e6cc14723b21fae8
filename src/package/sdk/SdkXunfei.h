#pragma once

/// The phone's speech service, for voice messages. A feature that wants it registers the callbacks and sets the folder
/// once, and then starts and stops recordings; a finished one goes to the chat's uploader.
namespace SdkXunfei {

void registerCallbacks();
void setXunFeiPath();
bool hasRecordPermission();
void startSpeechRecognizer();
void stopSpeechRecognizer();
void cancelSpeechRecognizer();

}  // namespace SdkXunfei
