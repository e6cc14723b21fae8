#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of mail.
class MailController : public Controller<MailController> {};
