#pragma once

namespace MailDefine {

enum class MailType { Mail = 1, Notice };

/// `Extracted` is a mail whose items have been taken.
enum class MailState { Unread, Read, Extracted };

}  // namespace MailDefine

using MailDefine::MailState;
using MailDefine::MailType;
