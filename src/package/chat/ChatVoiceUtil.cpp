/*
 * Forwards the path and name of a recorded voice message to the web layer's upload.
 */
#include "package/chat/ChatVoiceUtil.h"

#include "package/web/WebUtil.h"

void ChatVoiceUtil::startUploadChatVoiceFile(const std::string& oggPath, const std::string& voiceName, int,
                                             const std::string&) {
    WebUtil::uploadVoice(oggPath, voiceName, {});
}
