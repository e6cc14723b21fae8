#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of recruiting heroes.
class RecruitController : public Controller<RecruitController> {
public:
    void openRecruitView();
    /// Refuses while an earlier request is unanswered.
    void reqRecruit(int pool, int kind);
};
