#pragma once

#include <string>

namespace ChatVoiceUtil {

/// Uploads a recorded voice message. `voiceName` and `voiceInfo` are the first and fourth field of the speech service's
/// report.
void startUploadChatVoiceFile(const std::string& oggPath, const std::string& voiceName, int kind,
                              const std::string& voiceInfo);

}  // namespace ChatVoiceUtil
