#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of recruiting heroes.
class RecruitController : public Controller<RecruitController> {};
